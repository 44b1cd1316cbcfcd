namespace Nimbara.UI.PopUps;

/// <summary>A pop-up that is hidden rather than destroyed when it closes, in its own way if it has one.</summary>
public sealed class ExternalPopUpElementView : Component
{
    private Action? showPopUpMethod;
    private Action? hidePopUpMethod;
    private bool showing = true;

    /// <summary>Shown and hidden unless <see cref="Initialize"/> says otherwise.</summary>
    public SceneObject? VisualDisplay { get; init; }

    /// <summary>One of the two runs at once.</summary>
    public void Initialize(Action? showFunc, Action? hideFunc, bool showImmediately)
    {
        (showPopUpMethod, hidePopUpMethod) = (showFunc, hideFunc);
        showing = !showImmediately;
        if (showImmediately)
            ShowPopUp();
        else
            HidePopUp();
    }

    public void ShowPopUp()
    {
        if (showing)
            return;
        showing = true;
        (showPopUpMethod ?? DefaultShowPopUpBehaviour)();
    }

    public void HidePopUp()
    {
        if (!showing)
            return;
        showing = false;
        (hidePopUpMethod ?? DefaultHidePopUpBehaviour)();
    }

    private void DefaultShowPopUpBehaviour() => VisualDisplay?.Active = true;

    private void DefaultHidePopUpBehaviour() => VisualDisplay?.Active = false;
}
