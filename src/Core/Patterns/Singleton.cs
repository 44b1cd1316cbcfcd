namespace Trelvane.Core.Patterns;

/// <summary>A component that exists only once and is available as <see cref="Instance"/>.</summary>
/// <typeparam name="T">The type of <see cref="Instance"/>.</typeparam>
public abstract class Singleton<T> : Component where T : Component
{
    private static T? instance;

    /// <summary>The existing component, or null. It is never created automatically.</summary>
    public static T? Instance => instance.Exists() ? instance : null;

    public static void DestroySingleton()
    {
        instance?.Destroy();
        instance = null;
    }

    protected override void OnCreated()
    {
        if (Instance is not null)
        {
            Log.Error($"[Singleton] an instance of type {typeof(T).FullName} already exists. Try reloading the scene to remedy this error");
            return;
        }

        instance = (T)(Component)this;
    }

    protected override void OnDestroyed()
    {
        // If there is a second one by mistake, destroying it must not unregister the first.
        if (ReferenceEquals(instance, this))
            instance = null;
    }
}
