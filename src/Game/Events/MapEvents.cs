namespace Trelvane.Events;

/// <summary>Where the map is, and how it moves.</summary>
public abstract class MapEvent : CatalogueEvent;

/// <summary>The map stops following the player, or goes on.</summary>
public sealed class MapFreezeEvent(bool isFreezing) : MapEvent
{
    public bool IsFreezing { get; } = isFreezing;
}

/// <summary>The map has its first position.</summary>
public sealed class MapInitializedEvent : MapEvent;

/// <summary>The player's own first position was applied.</summary>
public sealed class MapInitializedPlayerLocationEvent : MapEvent;

/// <summary>The map sets out for another place.</summary>
/// <param name="activeMap">The map that the player looks at.</param>
/// <param name="geoCoordinate">Where to.</param>
/// <param name="zoom">How near.</param>
/// <param name="duration">In seconds.</param>
/// <param name="travelOverlay">Whether the way there should be covered.</param>
/// <param name="cameraOffset">Units to the east and north by which the middle of the map misses the place.</param>
public sealed class MapMovementEvent(
    Map activeMap, GeoCoordinate geoCoordinate, float zoom, float duration = 0, bool travelOverlay = false, Vector2 cameraOffset = default) : MapEvent
{
    public Map ActiveMap { get; } = activeMap;
    public GeoCoordinate GeoCoordinate { get; } = geoCoordinate;
    public float Zoom { get; } = zoom;
    public float Duration { get; } = duration;
    public bool TravelOverlay { get; } = travelOverlay;
    public Vector2 CameraOffset { get; } = cameraOffset;
}

/// <summary>Another map is looked at.</summary>
public sealed class ActiveMapChangedEvent(Map newActiveMap) : MapEvent
{
    public Map NewActiveMap { get; } = newActiveMap;
}

/// <summary>A pulse sets out from the player; creatures show themselves when it reaches them.</summary>
/// <param name="waveFrontSpeed">Units a second.</param>
public sealed class MapPassiveRadarPingEvent(float waveFrontSpeed) : MapEvent
{
    public float WaveFrontSpeed { get; } = waveFrontSpeed;
}

/// <summary>The player is about to stand in other cells of the map.</summary>
/// <param name="s2Cells">One for each level whose cell changed, the largest cells first.</param>
public sealed class MapS2CellChangedEvent(List<S2CellChangedState> s2Cells) : MapEvent
{
    public List<S2CellChangedState> S2Cells { get; } = s2Cells;

    public bool IsNewCellAtLevel(int level) => TryGetNewCellAtLevel(level, out _);

    public bool TryGetNewCellAtLevel(int level, out ulong cellid)
    {
        var state = S2Cells.Find(cell => cell.S2Level == level);
        cellid = state.IsCellChanged ? state.NewS2Cell : 0;
        return state.IsCellChanged;
    }
}

/// <param name="S2Level">Of both cells.</param>
/// <param name="NewS2Cell">0 when it is not known.</param>
/// <param name="PreviousS2Cell">0 when none was known.</param>
public readonly record struct S2CellChangedState(int S2Level, ulong NewS2Cell, ulong PreviousS2Cell)
{
    public bool IsCellChanged => NewS2Cell != PreviousS2Cell && NewS2Cell != 0;
}
