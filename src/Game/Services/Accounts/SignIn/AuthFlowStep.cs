namespace Nimbara.Auth;

/// <summary>How far the player is with signing in.</summary>
public enum AuthFlowStep
{
    ChooseProvider = 0,
    SigningIn = 1,

    /// <summary>The account has a game of its own: the player chooses one of the two.</summary>
    MergeConflict = 2,
    ResolvingConflict = 3,
    Succeeded = 4,
    Failed = 5,
}
