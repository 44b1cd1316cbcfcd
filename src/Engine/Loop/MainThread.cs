namespace Nimbara.Engine;

/// <summary>The thread on which all game code runs.</summary>
public static class MainThread
{
    public static bool IsCurrent => Runtime.Current.MainThread.IsCurrent;

    /// <summary>Runs work from any thread at the start of the next frame, in order.</summary>
    public static void Post(Action work) => Runtime.Current.MainThread.Post(static state => ((Action)state!)(), work);

    /// <summary>Does work on another thread. The result always arrives in a later frame.</summary>
    public static Task<T> RunBeside<T>(Func<T> work) => Runtime.Current.Workers.Run(work);
}
