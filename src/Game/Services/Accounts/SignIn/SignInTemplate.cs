namespace Nimbara.Auth;

/// <summary>The sign-in over the running game.</summary>
public sealed class SignInTemplate : PopupFrame
{
    public SignInTemplate()
    {
        var panel = new SignInPanel();
        Show(panel, new Label(""));
        Components.Add(new AuthFlowView { Panel = panel });
    }
}
