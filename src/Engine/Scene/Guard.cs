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
}
