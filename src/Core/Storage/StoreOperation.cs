namespace Trelvane.Core.Storage;

/// <summary>The store's current operation, or the result of its last one.</summary>
public sealed record StoreOperation(StoreOperation.OpState State, StoreOperation.OpFailureReason FailureReason)
{
    public enum OpState
    {
        Busy,
        Succeeded,
        Failed,
    }

    /// <summary>Only meaningful if the operation failed.</summary>
    public enum OpFailureReason
    {
        Unknown,
        NotAuthorized,
        NoDataInStorage,
        CannotParse,
    }

    public override string ToString() => State == OpState.Failed
        ? $"<StoreOperation State={State} FailureReason='{FailureReason}'>"
        : $"<StoreOperation State={State}>";
}
