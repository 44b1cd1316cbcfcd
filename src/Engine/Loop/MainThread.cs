namespace Nimbara.Engine;

/// <summary>The thread on which all game code runs.</summary>
public static class MainThread
{
    public static bool IsCurrent => Runtime.Current.MainThread.IsCurrent;

    /// <summary>Hands work over from any thread; it runs at the start of the next frame, in order.</summary>
    public static void Post(Action work) => Runtime.Current.MainThread.Post(static state => ((Action)state!)(), work);

    /// <summary>Works beside it. The result comes back to it in a later frame, never inside the call.</summary>
    public static Task<T> RunBeside<T>(Func<T> work) => Runtime.Current.Workers.Run(work);
}
