using static Trelvane.Core.Storage.StoreOperation;

namespace Trelvane.Core.Storage;

/// <summary>Loads and saves the player's records.</summary>
public abstract class StoreService : Singleton<StoreService>
{
    private const string LogTag = "<color=orange>[StoreService]</color>";

    public event Action<StoreService>? StateSaveEnded;

    /// <summary>Passes the loaded record.</summary>
    public event Action<StoreService, object?>? StateLoadEnded;

    public event Action<StoreService, StoreOperation>? OperationChanged;

    public StoreOperation Operation { get; private set; } = new(OpState.Succeeded, OpFailureReason.Unknown);

    public abstract Task BeginSave<T>(T state, string key) where T : class;

    /// <summary>Null if there is no such record.</summary>
    public abstract Task<T?> BeginLoad<T>(string key) where T : class;

    public abstract Task DeleteAllState();

    /// <summary>Uses the name of the record's class as the key.</summary>
    public Task BeginSave<T>(T state) where T : class => BeginSave(state, state.GetType().Name);

    public Task<T?> BeginLoad<T>() where T : class => BeginLoad<T>(typeof(T).Name);

    protected void SetOperationStarted() => SetOperation(new(OpState.Busy, OpFailureReason.Unknown));

    protected void SetOperationSucceeded() => SetOperation(new(OpState.Succeeded, OpFailureReason.Unknown));

    protected void SetOperationFailed(OpFailureReason reason) => SetOperation(new(OpState.Failed, reason));

    protected void OnStateSaveEnded() => StateSaveEnded?.Invoke(this);

    protected void OnStateLoadEnded(object? state) => StateLoadEnded?.Invoke(this, state);

    private void SetOperation(StoreOperation next)
    {
        if (Operation == next)
            return;
        Operation = next;
        Log.Info($"{LogTag}: Operation changed: {next}");
        OperationChanged?.Invoke(this, next);
    }
}
