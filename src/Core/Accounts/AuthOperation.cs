namespace Trelvane.Core.Authentication;

/// <summary>The account service's current operation, or the result of its last one.</summary>
public sealed record AuthOperation(AuthOperation.OpState State, AuthOperation.OpFailureReason FailureReason)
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
        Cancelled,
    }

    public override string ToString() => State == OpState.Failed
        ? $"<AuthOperation State={State} FailureReason='{FailureReason}'>"
        : $"<AuthOperation State={State}>";
}
