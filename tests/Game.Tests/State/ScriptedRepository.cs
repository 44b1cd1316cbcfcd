namespace Nimbara.Game.Tests.State;

/// <summary>A repository that fails, or waits, when a test wants it to.</summary>
internal sealed class ScriptedRepository : AStateRepository
{
    private readonly Dictionary<string, object> stored = [];
    private readonly Queue<TaskCompletionSource> writing = [];

    /// <summary>The records of each save.</summary>
    public List<IReadOnlyDictionary<string, object>> Batches { get; } = [];

    public bool WaitsForTest { get; set; }

    public Exception? Failure { get; set; }

    public object? this[string key] => stored.GetValueOrDefault(key);

    /// <summary>Completes the oldest save that is waiting.</summary>
    public void Write() => writing.Dequeue().SetResult();

    public override async Task SaveAllAsync(IReadOnlyDictionary<string, object> states)
    {
        var written = new TaskCompletionSource();
        if (WaitsForTest)
            writing.Enqueue(written);
        else
            written.SetResult();
        Batches.Add(states);
        await written.Task.ConfigureAwait(false);

        if (Failure is not null)
            throw Failure;
        foreach (var (key, state) in states)
            Save(state, key);
    }

    public override void Save<T>(T state, string id) => stored[id] = state;

    public override T? Load<T>(string id) where T : class => Failure is null ? stored.GetValueOrDefault(id) as T : throw Failure;

    public override Task<T?> LoadAsync<T>(string id) where T : class
    {
        try
        {
            return Task.FromResult(Load<T>(id));
        }
        catch (Exception exception)
        {
            return Task.FromException<T?>(exception);
        }
    }

    public override string? KeepCopy(string id) => null;

    public override Task DeleteAllState()
    {
        stored.Clear();
        return Task.CompletedTask;
    }
}
