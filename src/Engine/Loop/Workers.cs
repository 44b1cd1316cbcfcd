namespace Nimbara.Engine;

/// <summary>Work beside the main thread whose result comes back to it in a later frame, never inside the call.</summary>
/// <param name="mainThread">Where the results go.</param>
/// <param name="inStep">Each frame waits for what was begun before it, so that a test sees every result in the same frame.</param>
internal sealed class Workers(MainThreadQueue mainThread, bool inStep)
{
    private readonly List<Task> running = [];

    public Task<T> Run<T>(Func<T> work) => Run(() => Task.FromResult(work()));

    public Task<T> Run<T>(Func<Task<T>> work)
    {
        var told = new TaskCompletionSource<T>();
        var task = Task.Run(async () =>
        {
            try
            {
                var result = await work().ConfigureAwait(false);
                mainThread.Post(_ => told.SetResult(result), null);
            }
            catch (Exception exception)
            {
                mainThread.Post(_ => told.SetException(exception), null);
            }
        });
        if (inStep)
        {
            lock (running)
                running.Add(task);
        }

        return told.Task;
    }

    /// <summary>Called before each frame.</summary>
    public void KeepStep()
    {
        Task[] begun;
        lock (running)
        {
            if (running.Count == 0)
                return;
            begun = [.. running];
            running.Clear();
        }

        Task.WaitAll(begun);
    }
}
