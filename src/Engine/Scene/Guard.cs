namespace Nimbara.Engine;

/// <summary>Calls code that may throw: the exception is logged and ends that call alone.</summary>
internal static class Guard
{
    public static void Run(Component component, Hook hook)
    {
        try
        {
            component.Call(hook);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, component);
        }
    }

    public static void Run(Action action)
    {
        try
        {
            action();
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }

    /// <summary>Tells all who listen to an event, also when one of them throws.</summary>
    public static void Tell<T>(Action<T>? listeners, T value)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener(value);
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }
        }
    }

    /// <summary>Tells all components of an object that listen for something, which is what <typeparamref name="T"/> says.</summary>
    public static void Tell<T, TValue>(this SceneObject? target, TValue value, Action<T, TValue> call) where T : class
    {
        // By index, because who is told may add or remove components.
        for (var i = 0; target.Exists() && i < target.Components.Count; i++)
        {
            var component = target.Components[i];
            if (component is not T listener || !component.IsRunning)
                continue;
            try
            {
                call(listener, value);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, component);
            }
        }
    }
}
