namespace Nimbara.Store;

/// <summary>A record that waits to be written.</summary>
internal sealed class SaveJob(string key, object state)
{
    // Whoever awaits it must not continue inside the store's own work.
    private readonly TaskCompletionSource ended = new(TaskCreationOptions.RunContinuationsAsynchronously);

    public string Key { get; } = key;

    public object State { get; } = state;

    public Task Ended => ended.Task;

    public void Succeed() => ended.TrySetResult();

    public void Fail(Exception exception) => ended.TrySetException(exception);
}
