namespace Nimbara.Maps;

/// <summary>The way between the game's places, below the map and the drone.</summary>
public sealed class NavigationBar : Element
{
    private readonly TabBar bar = new() { At = Side.Bottom, Offset = new(0, 56), Active = false };

    public NavigationBar() : base("Bottom bar")
    {
        Tab(ButtonType.MAPMODE, "icons/map", "Map", () => Enter(GameMode.MAP));
        Tab(ButtonType.DRONEMODE, "icons/drone", "Drone", SelectClosestCreature, UpgradeId.UNLOCK_DRONE_MODE);
        Tab(ButtonType.MERGEMODE, "icons/merge", "Merge", () => Enter(GameMode.MERGE));
        Tab(ButtonType.JOURNAL, "icons/journal", "Field guide", static () => EventManager.TriggerEvent(new PopupOpenDexEvent()));
        Tab(ButtonType.TETHER, "icons/tether", "Tethers", static () => EventManager.TriggerEvent(new TetherListShowEvent()), UpgradeId.UNLOCK_LOCATIONS);
        var group = new Group();
        Tags.Add(InputManager.UICanvasTag);
        Components.Add(new Canvas { Order = Layers.Hud });
        Components.Add(group);
        Components.Add(new ToggleUIVisibility(group));
        Components.Add(new Whereabouts(bar));
        Children.Add(bar);
    }

    private void Tab(ButtonType type, string picture, string name, Action clicked, UpgradeId upgrade = UpgradeId.NONE)
    {
        var tab = new Tab(picture, name) { Clicked = { clicked } };
        tab.Components.Add(new ToggleButton(tab.Button, type));
        // Added here, because it counts from the start, long before the bar is shown.
        Components.Add(new ShowNotificationBadge(tab.Badge, type));
        if (upgrade != UpgradeId.NONE)
            tab.Components.Add(new UpgradeHandlerUI(upgrade));
        if (type == ButtonType.MERGEMODE)
        {
            // Gifts for the board fly here. Their pop-up covers the bar, so the sign brings the bar's colour when it comes above that.
            tab.Sign.Components.Add(new Shape { Form = ShapeForm.Ellipse, Fill = Palette.Foam });
            tab.Sign.Components.Add(new CurrencyLocation(RewardType.MERGE_ITEM));
        }

        bar.Tabs.Add(tab);
    }

    private static void Enter(GameMode mode) => EventManager.TriggerEvent(new CoreChangeGameModeEvent(mode));

    /// <summary>The drone flies to somebody, whose card says what that takes.</summary>
    private static void SelectClosestCreature() => EventManager.TriggerEvent(new CreatureFindClosestCreatureEvent(static creature =>
    {
        if (creature is not null)
            EventManager.TriggerEvent(new MapCreatureSelectedEvent(creature));
    }));

    /// <summary>Shows the bar outdoors, and where the player is.</summary>
    private sealed class Whereabouts(TabBar bar) : Component
    {
        protected override void OnCreated() => EventManager.SubscribeEventListener<CoreChangeGameModeEvent>(Follow);

        protected override void OnDestroyed() => EventManager.UnsubscribeEventListener<CoreChangeGameModeEvent>(Follow);

        private void Follow(CoreChangeGameModeEvent e)
        {
            bar.Active = e.GameMode is GameMode.MAP or GameMode.DRONE;
            bar.Chosen = e.GameMode == GameMode.DRONE ? "Drone" : "Map";
        }
    }
}
