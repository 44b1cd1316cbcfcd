namespace Nimbara.UI.Util;

/// <summary>Lets the game switch a button of the HUD on and off.</summary>
public sealed class ToggleButton(Control button, params ButtonType[] buttonType) : Component
{
    protected override void OnStarted() => EventManager.SubscribeEventListener<CoreToggleButtonEvent>(OnToggle);

    protected override void OnDestroyed() => EventManager.UnsubscribeEventListener<CoreToggleButtonEvent>(OnToggle);

    private void OnToggle(CoreToggleButtonEvent e)
    {
        if (buttonType.Contains(e.ButtonType))
            button.Interactable = e.IsEnabled;
    }
}
