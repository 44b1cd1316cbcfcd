namespace Drennic.Events;

/// <summary>The map of the points of interest is shown.</summary>
public sealed class PoiMapShownEvent(bool isStartingGameMode) : TetherEvents
{
    public bool IsStartingGameMode { get; } = isStartingGameMode;
}

/// <summary>Asks the tether manager to open the tether list.</summary>
public sealed class TetherListShowEvent : TetherEvents;

/// <summary>Presses the action button of a tether.</summary>
public sealed class TetherClaimEvent(string tetherID) : TetherEvents
{
    public string TetherID { get; } = tetherID;
}

/// <summary>A tether was skipped.</summary>
public sealed class TetherSkipEvent : TetherEvents;

/// <summary>Gives the player a tether item.</summary>
public sealed class TetherItemRewardEvent(string tetherItemID, string context) : TetherEvents
{
    public string TetherItemID { get; } = tetherItemID;
    public string Context { get; } = context;
}

/// <summary>A point of interest was chosen for a tether.</summary>
public sealed class TetherItemSelectionEvent(PlayableLocation tetherLocation) : TetherEvents
{
    public PlayableLocation TetherLocation { get; } = tetherLocation;
}

/// <summary>Information on a tether item was requested.</summary>
public sealed class TetherItemInfoEvent(string tetherItemID) : TetherEvents
{
    public string TetherItemID { get; } = tetherItemID;
}

/// <summary>Asks for the nearest tether; answered at once.</summary>
public sealed class TetherGetClosestTetherEvent(Action<TetherController?> callback) : TetherEvents
{
    public Action<TetherController?> Callback { get; set; } = callback;
}

/// <summary>Asks for the tutorial tether; answered at once.</summary>
public sealed class TetherGetTutorialTetherEvent(Action<TetherController?> callback) : TetherEvents
{
    public Action<TetherController?> Callback { get; set; } = callback;
}

/// <summary>A tether finished its run.</summary>
public sealed class TetherProgressCompleteEvent : TetherEvents;
