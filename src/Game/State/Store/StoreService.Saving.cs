using Trelvane.Core.Authentication;
using Trelvane.Core.Storage;
using static Trelvane.Core.Storage.StoreOperation;

namespace Nimbara.Store;

// Nothing here may need the main thread to go on: while the program ends, that one waits.
public sealed partial class StoreService
{
    /// <summary>
    /// The newest save of each record that is not written yet, in the order in which the features saved them: what rests
    /// on another record is written after it. Also the lock for itself.
    /// </summary>
    private readonly OrderedDictionary<string, SaveJob> pending = [];

    /// <summary>Told on the main thread when the device kept nothing of what was to be saved.</summary>
    public event Action? SavingFailed;

    /// <summary>
    /// While another account takes over, the features' records still belong to the one before: their saves are dropped.
    /// </summary>
    public bool IsClosedToFeatures { get; set; }

    /// <summary>Ends when the record is written, or a newer version of it is to be written in its place.</summary>
    public override Task BeginSave<T>(T state, string key) => IsClosedToFeatures ? Task.CompletedTask : Enqueue(state, key);

    /// <summary>Saves also while the store is closed to the features.</summary>
    public Task Enqueue(object state, string key)
    {
        var job = new SaveJob(key, state);
        SaveJob? replaced;
        bool isFirst;
        lock (pending)
        {
            isFirst = pending.Count == 0;
            pending.Remove(key, out replaced);
            pending.Add(key, job);
        }

        replaced?.Succeed();
        if (isFirst)
            _ = WritePending();
        return job.Ended;
    }

    /// <summary>Ends when nothing is left to be saved.</summary>
    public async Task WhenSaved()
    {
        while (true)
        {
            await writing.WaitAsync().ConfigureAwait(false);
            writing.Release();
            if (PendingJobs().Length == 0)
                return;
            await Task.Yield();
        }
    }

    private async Task WritePending()
    {
        await writing.WaitAsync().ConfigureAwait(false);
        try
        {
            var succeeded = true;
            while (PendingJobs() is { Length: > 0 } batch)
            {
                var failure = await Write(batch).ConfigureAwait(false);
                succeeded &= failure is null;
                End(batch, failure);
            }

            if (succeeded)
            {
                SetOperationSucceeded();
            }
            else
            {
                SetOperationFailed(OpFailureReason.Unknown);
                MainThread.Post(() => SavingFailed?.Invoke());
            }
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
            // A job that was replaced meanwhile has a successor under its key, which stays.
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

    private void DropPending() => End(PendingJobs(), failure: null);

    /// <summary>Hands the records to all repositories at once.</summary>
    /// <returns>Why the device kept nothing of them. What only the cloud refused counts as saved.</returns>
    private async Task<Exception?> Write(SaveJob[] batch)
    {
        try
        {
            SetOperationStarted();
            var userId = AuthService.Instance?.User?.UserId is { Length: > 0 } id ? id : "Unknown";
            var states = new OrderedDictionary<string, object>(batch.Select(job => KeyValuePair.Create(
                job.Key,
                V1.StorageWrapper.TryWrap(out var wrapper, job.State, SchemaVersion, gameVersion, userId) ? wrapper : job.State)));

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
            Log.Exception(exception.GetBaseException(), $"{LogTag}: Could not save [{string.Join(", ", states.Keys)}]");
            SetOperationFailed(OpFailureReason.Unknown);
            return exception;
        }
    }
}
