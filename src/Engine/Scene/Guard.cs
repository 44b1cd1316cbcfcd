namespace Nimbara.Engine;

/// <summary>Calls code that may throw. An exception is logged and does not affect anything else.</summary>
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

    /// <summary>Raises an event for all listeners, even if one of them throws.</summary>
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

    /// <summary>Calls all running components of an object that implement <typeparamref name="T"/>.</summary>
    public static void Tell<T, TValue>(this SceneObject? target, TValue value, Action<T, TValue> call) where T : class
    {
        // By index, because a component may add or remove others.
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
