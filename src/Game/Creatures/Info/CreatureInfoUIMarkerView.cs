namespace Nimbara.Creatures;

/// <summary>The marker of a creature that waits for the player. Its template moves it.</summary>
public sealed class CreatureInfoUIMarkerView : View
{
    public required Element VisibleUIElement { get; init; }

    public required Element OffScreenUIElement { get; init; }

    public bool IsUIElementOnScreen { get; private set; }

    /// <summary>The marker is only shown on the map.</summary>
    public GameMode CurrentGameMode { get; private set; } = GameMode.MAP;

    /// <summary>The creature that it marks.</summary>
    public CreatureView? Creature { get; private set; }

    /// <summary>Holds all markers.</summary>
    public Element? CanvasTransform { get; private set; }

    public void Configure(CreatureView creature) => (Creature, CanvasTransform) = (creature, Element.Parent as Element);

    protected override void OnCreated()
    {
        VisibleUIElement.Active = OffScreenUIElement.Active = false;
        EventManager.SubscribeEventListener<CoreChangeGameModeEvent>(OnChangeGameMode);
    }

    protected override void OnEnabled() => (IsUIElementOnScreen, VisibleUIElement.Active, OffScreenUIElement.Active) = (true, true, false);

    protected override void OnDestroyed() => EventManager.UnsubscribeEventListener<CoreChangeGameModeEvent>(OnChangeGameMode);

    private void OnChangeGameMode(CoreChangeGameModeEvent e)
    {
        CurrentGameMode = e.GameMode;
        VisibleUIElement.Active = OffScreenUIElement.Active = CurrentGameMode is GameMode.MAP;
    }
}
