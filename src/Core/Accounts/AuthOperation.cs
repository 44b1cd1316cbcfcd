namespace Trelvane.Core.Authentication;

/// <summary>What the account service does, or how its last work ended.</summary>
public sealed record AuthOperation(AuthOperation.OpState State, AuthOperation.OpFailureReason FailureReason)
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
        Cancelled,
    }

    public override string ToString() => State == OpState.Failed
        ? $"<AuthOperation State={State} FailureReason='{FailureReason}'>"
        : $"<AuthOperation State={State}>";
}
