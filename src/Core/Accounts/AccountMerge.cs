namespace Trelvane.Core.Authentication;

// An anonymous player can link an account that has progress of its own: then one of the two is kept.

public enum AccountMergeStrategy
{
    Cancel,

    /// <summary>Keeps the progress of who is playing now.</summary>
    PreferOurState,

    /// <summary>Takes the progress of the account that is linked.</summary>
    PreferTheirState,
}

public enum AccountMergeResult
{
    Success,
    Failed,
}

/// <summary>Where the merge was begun.</summary>
public enum AccountMergeContext
{
    Startup,
    Runtime,
}

/// <summary>Whether who begins it has progress already.</summary>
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
