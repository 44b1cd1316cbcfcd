namespace Nimbara.UI.PopUps;

/// <summary>The buttons for settings and shop, beside the map.</summary>
public sealed class SettingsButton : Element
{
    public SettingsButton() : base("Side buttons")
    {
        var settings = new RoundButton("icons/settings", "Settings") { Radius = 56, Clicked = { new PopupEventTrigger(PopupTemplateType.SettingsPopup).TriggerPopup } };
        var shop = new RoundButton("icons/shop", "Shop")
        {
            Radius = 56, Clicked = { new PopupEventTrigger(PopupTemplateType.ShopPopup).TriggerPopup }, Components = { new UpgradeHandlerUI(UpgradeId.UNLOCK_SHOP) { IsHidden = true } },
        };
        var buttons = new Element("Buttons")
        {
            // The game begins on the merge board.
            Active = false, At = Side.TopRight, Offset = new(-32, -178), Components = { new Column { Spacing = 24, FitWidth = true, FitHeight = true } }, Children = { settings, shop },
        };
        Tags.Add(InputManager.UICanvasTag);
        Components.Add(new Canvas { Order = Layers.Hud });
        Components.Add(new ToggleUIVisibility(Bar.Get<Group>()!));
        Components.Add(new GameModeEnabledUI(
            new(GameMode.MAP) { EnabledObjects = { buttons } }, new(GameMode.MERGE) { DisabledObjects = { buttons } },
            new(GameMode.AR) { DisabledObjects = { buttons } }, new(GameMode.DRONE) { DisabledObjects = { buttons } }));
        Bar.Children.Add(buttons);
        Children.Add(Bar);
    }

    /// <summary>The part that the game hides now and then. The rest stays active, to follow the game's mode.</summary>
    public Element Bar { get; } = new("Bar") { Margin = 0, Components = { new Group() } };
}
