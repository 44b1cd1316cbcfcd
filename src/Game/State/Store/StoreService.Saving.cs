using static Trelvane.Core.Storage.StoreOperation;

namespace Nimbara.Store;

// Once a frame has ended, nothing here may depend on the main thread: while the program ends, that thread is waiting for
// the saves.
public sealed partial class StoreService
{
    /// <summary>The newest save of each record that is not written yet. Also the lock for all saves that wait.</summary>
    private readonly Dictionary<string, SaveJob> pending = [];

    /// <summary>
    /// What the current frame has saved so far. A purchase changes several records, so a frame is written as a whole: a
    /// crash never leaves the price paid and the goods missing.
    /// </summary>
    private readonly Dictionary<string, SaveJob> unfinishedFrame = [];

    /// <summary>The device refused the last save.</summary>
    public bool IsRefused { get; private set; }

    /// <summary>
    /// While another account takes over, the features still hold the previous account's records, so their saves are
    /// dropped.
    /// </summary>
    public bool IsClosedToFeatures { get; set; }

    /// <summary>Ends when the record is written, or replaced by a newer version of it.</summary>
    public override Task BeginSave<T>(T state, string key) => IsClosedToFeatures ? Task.CompletedTask : Enqueue(state, key);

    /// <summary>Saves also while the store is closed to the features.</summary>
    public Task Enqueue(object state, string key)
    {
        var job = new SaveJob(key, state);
        lock (pending)
            Replace(unfinishedFrame, job);
        return job.Ended;
    }

    /// <summary>Ends when nothing is left to be saved.</summary>
    public async Task WhenSaved()
    {
        while (true)
        {
            await writing.WaitAsync().ConfigureAwait(false);
            writing.Release();
            Task[] waiting;
            lock (pending)
                waiting = [.. pending.Values.Concat(unfinishedFrame.Values).Select(job => job.Ended)];
            if (waiting.Length == 0)
                return;
            await Task.WhenAll(waiting).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        }
    }

    protected override void OnLateUpdate() => EndFrame();

    private void EndFrame()
    {
        bool isFirst;
        lock (pending)
        {
            if (unfinishedFrame.Count == 0)
                return;
            isFirst = pending.Count == 0;
            foreach (var job in unfinishedFrame.Values)
                Replace(pending, job);
            unfinishedFrame.Clear();
        }

        if (isFirst)
            _ = WritePending();
    }

    private static void Replace(Dictionary<string, SaveJob> jobs, SaveJob job)
    {
        if (jobs.Remove(job.Key, out var replaced))
            replaced.Succeed();
        jobs.Add(job.Key, job);
    }

    private async Task WritePending()
    {
        await writing.WaitAsync().ConfigureAwait(false);
        try
        {
            // There may be nothing left, because the run before has written it as well. Then its result still holds.
            while (PendingJobs() is { Length: > 0 } batch)
            {
                var failure = await Write(batch).ConfigureAwait(false);
                IsRefused = failure is not null;
                End(batch, failure);
            }

            if (IsRefused)
                SetOperationFailed(OpFailureReason.Unknown);
            else
                SetOperationSucceeded();
        }
        finally
        {
            writing.Release();
        }
    }

    private SaveJob[] PendingJobs()
    {
        lock (pending)
            return [.. pending.Values];
    }

    private void End(SaveJob[] batch, Exception? failure)
    {
        lock (pending)
        {
            // A job that was replaced in the meantime has a successor under its key, which stays.
            foreach (var job in batch)
            {
                if (pending.GetValueOrDefault(job.Key) == job)
                    pending.Remove(job.Key);
            }
        }

        foreach (var job in batch)
        {
            if (failure is null)
                job.Succeed();
            else
                job.Fail(failure);
        }
    }

    private void DropWaiting()
    {
        lock (pending)
        {
            foreach (var job in pending.Values.Concat(unfinishedFrame.Values))
                job.Succeed();
            pending.Clear();
            unfinishedFrame.Clear();
        }
    }

    /// <summary>Hands the records to all repositories at once.</summary>
    /// <returns>The reason when no repository on the device took them, else null. What only the cloud refused counts as saved.</returns>
    private async Task<Exception?> Write(SaveJob[] batch)
    {
        try
        {
            SetOperationStarted();
            var userId = AuthService.Instance?.User?.UserId is { Length: > 0 } id ? id : "Unknown";
            var states = batch.ToDictionary(
                job => job.Key,
                job => V1.StorageWrapper.TryWrap(out var wrapper, job.State, SchemaVersion, gameVersion, userId) ? wrapper : job.State);

            var local = Task.WhenAll(localRepositories.ConvertAll(repository => Write(repository, states)));
            var remote = Task.WhenAll(remoteRepositories.ConvertAll(repository => Write(repository, states)));
            await remote.ConfigureAwait(false);
            var failures = await local.ConfigureAwait(false);
            OnStateSaveEnded();
            return failures.Length > 0 && failures.All(failure => failure is not null) ? failures[0] : null;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, LogTag);
            return exception;
        }
    }

    private async Task<Exception?> Write(AStateRepository repository, IReadOnlyDictionary<string, object> states)
    {
        try
        {
            await repository.SaveAllAsync(states).ConfigureAwait(false);
            return null;
        }
        catch (Exception exception)
        {
            // Not logged as an error, because during the start an error keeps the player out of the game.
            Log.Warning($"{LogTag}: Could not save [{string.Join(", ", states.Keys)}]: {exception.GetBaseException().Message}");
            SetOperationFailed(OpFailureReason.Unknown);
            return exception;
        }
    }
}
