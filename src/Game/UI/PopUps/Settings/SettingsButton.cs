namespace Nimbara.UI.PopUps;

/// <summary>The way to the settings, beside the map.</summary>
public static class SettingsButton
{
    public static Element Build()
    {
        var group = new Group();
        var button = new RoundButton("icons/settings", "Settings")
        {
            // The game begins on the merge board.
            Active = false, At = Side.TopRight, Offset = new(-32, -178), Radius = 56, Clicked = { new PopupEventTrigger(PopupTemplateType.SettingsPopup).TriggerPopup },
        };
        return new Element("Side buttons")
        {
            Tags = { InputManager.UICanvasTag },
            Components =
            {
                new Canvas { Order = Layers.Hud }, group, new ToggleUIVisibility(group),
                new GameModeEnabledUI(
                    new(GameMode.MAP) { EnabledObjects = { button } }, new(GameMode.MERGE) { DisabledObjects = { button } },
                    new(GameMode.AR) { DisabledObjects = { button } }, new(GameMode.DRONE) { DisabledObjects = { button } }),
            },
            Children = { button },
        };
    }
}
