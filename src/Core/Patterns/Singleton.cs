namespace Trelvane.Core.Patterns;

/// <summary>The one component of its kind, reached through <see cref="Instance"/> while it exists.</summary>
/// <typeparam name="T">The type under which it is reached.</typeparam>
public abstract class Singleton<T> : Component where T : Component
{
    private static T? instance;

    /// <summary>The registered component, or null; never made by asking.</summary>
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
        // A stray second one must not take the first down with it.
        if (ReferenceEquals(instance, this))
            instance = null;
    }
}
