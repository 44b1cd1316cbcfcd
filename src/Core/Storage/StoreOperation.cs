namespace Trelvane.Core.Storage;

/// <summary>What the store does, or how its last work ended.</summary>
public sealed record StoreOperation(StoreOperation.OpState State, StoreOperation.OpFailureReason FailureReason)
{
    public enum OpState
    {
        Busy,
        Succeeded,
        Failed,
    }

    /// <summary>Means something only when the operation failed.</summary>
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
