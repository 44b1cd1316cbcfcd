namespace Nimbara.UI.PopUps;

/// <summary>The way to the settings, beside the map.</summary>
public sealed class SettingsButton : Element
{
    public SettingsButton() : base("Side buttons")
    {
        var group = new Group();
        var button = new RoundButton("icons/settings", "Settings")
        {
            // The game begins on the merge board.
            Active = false, At = Side.TopRight, Offset = new(-32, -178), Radius = 56, Clicked = { new PopupEventTrigger(PopupTemplateType.SettingsPopup).TriggerPopup },
        };
        Tags.Add(InputManager.UICanvasTag);
        Components.Add(new Canvas { Order = Layers.Hud });
        Components.Add(group);
        Components.Add(new ToggleUIVisibility(group));
        Components.Add(new GameModeEnabledUI(
            new(GameMode.MAP) { EnabledObjects = { button } }, new(GameMode.MERGE) { DisabledObjects = { button } },
            new(GameMode.AR) { DisabledObjects = { button } }, new(GameMode.DRONE) { DisabledObjects = { button } }));
        Children.Add(button);
    }
}
