namespace Trelvane.Maps;

/// <summary>
/// Moves the map with the phone, or to a place that a developer has chosen, and tells when the player enters other cells.
/// </summary>
public class TrelvaneMapManager(Map map) : Component
{
    private readonly ulong[] cachedS2CellIds = new ulong[S2CellUtil.MAX_S2CELL_LEVEL];
    private readonly Subscriptions subscriptions = new();
    private LocationFix lastKnownRealLocation;
    private bool mapFrozen;

    public required PlayerMapAvatar PlayerAvatar { get; init; }

    /// <summary>The largest cells that are tracked.</summary>
    public int MinS2LevelToTrack { get; init; } = 11;

    /// <summary>The smallest.</summary>
    public int MaxS2LevelToTrack { get; init; } = 14;

    /// <summary>Logs every fix.</summary>
    public bool IS_DEBUG { get; init; }

    public Map Map { get; } = map;

    /// <summary>The map that is seen now.</summary>
    public Map ActiveMap { get; private set; } = map;

    /// <summary>The middle of the map, which eases after the phone.</summary>
    public GeoCoordinate PlayerLocation => Map.Center;

    /// <summary>Whether the player was put elsewhere; the phone is not followed then.</summary>
    public bool IsLocationSpoofed { get; private set; }

    /// <summary>Moves the player to another location until the game restarts.</summary>
    public void SpoofLocation(GeoCoordinate place)
    {
        if (mapFrozen || !place.IsOnMap)
            return;
        IsLocationSpoofed = true;
        Map.MoveTo(place, Map.Zoom);
        OnDeviceLocationUpdated(place);
    }

    public void ClearSpoofedLocation()
    {
        IsLocationSpoofed = false;
        OnDeviceLocationUpdated(PlaceOf(lastKnownRealLocation));
    }

    public void SetActiveMap(Map map)
    {
        ActiveMap = map;
        EventManager.TriggerEvent(new ActiveMapChangedEvent(map));
    }

    protected override void OnCreated()
    {
        subscriptions.Add<MapInitializedEvent>(OnMapInitialized);
        subscriptions.Add<MapMovementEvent>(TrackCells);
        subscriptions.Add<MapFreezeEvent>(e => mapFrozen = e.IsFreezing);
    }

    protected override void OnStarted() => OnInitLocationSpoofer();

    protected override void OnDestroyed()
    {
        subscriptions.End();
        Device.Location.Moved -= OnFix;
    }

    protected virtual void OnMapInitialized(MapInitializedEvent evt)
    {
        FollowDevice();
        EventManager.TriggerEvent(new MapInitializedPlayerLocationEvent());
    }

    protected virtual void OnInitLocationSpoofer() { }

    protected virtual void OnDeviceLocationUpdated(GeoCoordinate place)
    {
        if (IS_DEBUG)
            Log.Info($"{TrelvaneMapsModule.LOG_TAG}: <b>MapManager Updated loc to </b>{place}");
        if (!mapFrozen && place.IsOnMap)
            EventManager.TriggerEvent(new MapMovementEvent(ActiveMap, place, ActiveMap.Zoom, IsLocationSpoofed ? 0 : 0.25f));
    }

    protected void FollowDevice()
    {
        Device.Location.Moved += OnFix;
        if (Device.Location.Status == LocationStatus.Running)
            OnFix(Device.Location.LastFix);
    }

    private void OnFix(LocationFix fix)
    {
        lastKnownRealLocation = fix;
        if (!IsLocationSpoofed)
            OnDeviceLocationUpdated(PlaceOf(fix));
    }

    private void TrackCells(MapMovementEvent evt)
    {
        List<S2CellChangedState>? changes = null;
        for (var level = MinS2LevelToTrack; level <= MaxS2LevelToTrack; level++)
        {
            var (cell, previous) = (S2CellUtil.GetCellId(evt.GeoCoordinate, level), cachedS2CellIds[level]);
            if (cell == previous)
                continue;
            (changes ??= []).Add(new S2CellChangedState(level, cell, previous));
            cachedS2CellIds[level] = cell;
        }

        if (changes is not null)
            EventManager.TriggerEvent(new MapS2CellChangedEvent(changes));
    }

    private static GeoCoordinate PlaceOf(LocationFix fix) => new(fix.Latitude, fix.Longitude);
}
