namespace Nimbara.Auth;

/// <summary>The pop-up in which the player signs in.</summary>
public sealed class AuthFlowView : View
{
    /// <summary>Whether the player has something to lose.</summary>
    public AccountMergePreexistingState PreexistingState { get; set; }

    public ActionList CloseButtonClick { get; } = [];
}
