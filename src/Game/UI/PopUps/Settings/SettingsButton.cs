using Nimbara.UI.Look;

namespace Nimbara.UI.PopUps;

/// <summary>The way to the settings, beside the map.</summary>
public static class SettingsButton
{
    public static Element Build() => new("Side buttons")
    {
        Components = { new Canvas { Order = Layers.Hud } },
        Children =
        {
            new RoundButton("icons/settings", "Settings")
            {
                At = Side.TopRight, Offset = new(-32, -178), Radius = 56, Clicked = { new PopupEventTrigger(PopupTemplateType.SettingsPopup).TriggerPopup },
            },
        },
    };
}
