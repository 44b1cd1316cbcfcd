namespace Nimbara.Engine;

/// <summary>Does work on other threads. The results always arrive on the main thread in a later frame.</summary>
/// <param name="inStep">Whether each frame waits for all work that began before it, so that tests are deterministic.</param>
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

    /// <summary>Called at the start of each frame.</summary>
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
