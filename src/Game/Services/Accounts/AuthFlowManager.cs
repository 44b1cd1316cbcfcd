namespace Nimbara.Auth;

/// <summary>Leads the player through signing in.</summary>
public sealed class AuthFlowManager : Component
{
    public AuthFlowView? View { get; private set; }

    public void BindView(AuthFlowView view) => View = view;
}
