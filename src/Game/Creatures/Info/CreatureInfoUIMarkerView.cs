namespace Nimbara.Creatures;

/// <summary>Flags a creature that waits for the player. Its place is where its template puts it.</summary>
public sealed class CreatureInfoUIMarkerView : View
{
    private GameMode currentGameMode = GameMode.MAP;

    public required Element VisibleUIElement { get; init; }

    public required Element OffScreenUIElement { get; init; }

    public bool IsUIElementOnScreen { get; private set; }

    /// <summary>Whom it flags.</summary>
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
        currentGameMode = e.GameMode;
        VisibleUIElement.Active = OffScreenUIElement.Active = currentGameMode is GameMode.MAP;
    }
}
