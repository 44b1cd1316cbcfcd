namespace Trelvane.Core.Authentication;

// When an anonymous player links an account that already has progress, only one of the two can be kept.

public enum AccountMergeStrategy
{
    Cancel,

    /// <summary>Keeps the current player's progress.</summary>
    PreferOurState,

    /// <summary>Keeps the linked account's progress.</summary>
    PreferTheirState,
}

public enum AccountMergeResult
{
    Success,
    Failed,
}

/// <summary>Where the merge was started from.</summary>
public enum AccountMergeContext
{
    Startup,
    Runtime,
}

/// <summary>Whether the current player already has progress.</summary>
public enum AccountMergePreexistingState
{
    NoState,
    HasState,
}

public delegate Task AccountMergeStartedEventHandler(
    AuthService sender, IAuthUser? user, AccountMergeStrategy strategy,
    AccountMergeContext context, AccountMergePreexistingState state);

public delegate Task AccountMergeEndedEventHandler(
    AuthService sender, IAuthUser? user, AccountMergeStrategy strategy, AccountMergeResult result,
    AccountMergeContext context, AccountMergePreexistingState state);
