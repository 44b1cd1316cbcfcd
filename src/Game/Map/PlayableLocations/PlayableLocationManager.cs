namespace Trelvane.Maps.PlayableLocations;

/// <summary>Puts points of interest on the map around the player. They are not saved.</summary>
public partial class PlayableLocationManager(Map map) : Component
{
    private const int S2CellLevel = S2CellUtil.DEFAULT_S2CELL_LEVEL;
    private const int LocationPerCell = 3;

    private readonly List<PlayableLocationEntity> playableLocationEntities = [];
    private readonly HashSet<ulong> exploredS2CellIDs = [];
    private SceneObject? container;

    /// <summary>A cell without a file, or 0. When the map has arrived there, its parks become points of interest.</summary>
    private ulong cellWithoutPoints;

    public PlayableLocationSpawningScheme SpawningScheme { get; init; } = PlayableLocationSpawningScheme.S2Cell;

    /// <summary>How many cells away from the player's points stay on the map.</summary>
    public int S2CellsDistanceToDespawnPlayableLocations { get; set; } = 1;

    /// <summary>Holds the points; without it, the manager's own object does.</summary>
    public SceneObject? PlayableLocContainer { get; init; }

    /// <summary>Makes what stands at a point.</summary>
    public required Func<PlayableLocationEntity> PlayableLocPrefab { get; init; }

    /// <summary>From 1 to 30: how many of the map's own parks are used where a cell has no points.</summary>
    public int POI_FALLBACK_DENSITY { get; init; } = 30;

    /// <summary>Those that are on the map now.</summary>
    public IReadOnlyList<PlayableLocationEntity> PlayableLocationEntities
    {
        get
        {
            playableLocationEntities.RemoveAll(static entity => !entity.Exists() || entity.playableLocation is null);
            return playableLocationEntities;
        }
    }

    /// <summary>Puts points on the map that are not there yet.</summary>
    public virtual void SpawnPlayableLocations(List<PlayableLocation> locations)
    {
        var spawned = new List<PlayableLocationEntity>();
        foreach (var location in locations)
        {
            if (EntityAt(location) is null)
                spawned.Add(CreatePlayableLocationEntity(location));
        }

        EventManager.TriggerEvent(new PlayableLocationEntitiesSpawnedEvent(spawned));
    }

    /// <summary>Adds a temporary point.</summary>
    /// <param name="place">Unknown for one a few steps north of the player.</param>
    public PlayableLocationEntity SpawnEntityAtLocation(GeoCoordinate place)
    {
        if (place == GeoCoordinate.Unknown)
            place = map.Center with { Latitude = map.Center.Latitude + 0.001 };
        return CreatePlayableLocationEntity(new PlayableLocation
        {
            name = "Temporary location", lat = place.Latitude, lng = place.Longitude, type = PlayableLocationCategory.Outdoor,
        });
    }

    public void DespawnPlayableLocations(List<PlayableLocation> locations)
    {
        List<PlayableLocationEntity> gone = [.. PlayableLocationEntities.Where(entity => locations.Exists(entity.playableLocation!.IsSameCoord))];
        EventManager.TriggerEvent(new PlayableLocationEntitiesDespawnedEvent([.. gone.Select(static entity => entity.playableLocation!)]));
        foreach (var entity in gone)
        {
            playableLocationEntities.Remove(entity);
            entity.Destroy();
        }
    }

    protected override void OnCreated()
    {
        PlayableLocationSerializer ??= Owner.Add(new DirectJsonSerializer());
        EventManager.SubscribeEventListener<MapS2CellChangedEvent>(OnS2CellChanged);
    }

    /// <summary>The cell is known as soon as the map sets out for it, which may be far away.</summary>
    protected override void OnUpdate()
    {
        if (cellWithoutPoints == 0 || S2CellUtil.GetCellId(map.Center, S2CellLevel) != cellWithoutPoints)
            return;
        cellWithoutPoints = 0;
        SpawnFallbackLocations();
    }

    protected override void OnDestroyed() => EventManager.UnsubscribeEventListener<MapS2CellChangedEvent>(OnS2CellChanged);

    private void OnS2CellChanged(MapS2CellChangedEvent evt)
    {
        if (!evt.TryGetNewCellAtLevel(S2CellLevel, out var cell))
            return;
        Tell($"Player Entered New Level {S2CellLevel} S2 CELL {cell}");
        if (SpawningScheme == PlayableLocationSpawningScheme.S2Cell)
            _ = Guarded(PassCells(cell));
        else if (SpawningScheme == PlayableLocationSpawningScheme.Donut)
            _ = Guarded(PassRing());
    }

    /// <summary>Follows the player: adds the cells nearby, and removes those far away.</summary>
    private async Task PassCells(ulong center)
    {
        S2CellUtil.GetNearbyCells(center, S2CellLevel, S2CellsDistanceToDespawnPlayableLocations, out var kept, out var neighbours);
        Unload(kept);

        var spawning = new List<PlayableLocation>();
        var cells = new List<ulong>();
        foreach (var id in neighbours.Prepend(center))
        {
            if (exploredS2CellIDs.Contains(id) || await GetPlayableLocationAtS2Cell(id) is not { Count: > 0 } locations)
                continue;
            spawning.AddRange(locations.Take(LocationPerCell));
            exploredS2CellIDs.Add(id);
            cells.Add(id);
        }

        if (!this.Exists())
            return;
        Tell($"Spawning {spawning.Count} locations on {cells.Count} S2 cells");
        SpawnPlayableLocations(spawning);
        cellWithoutPoints = cells.Contains(center) ? 0 : center;
    }

    private void Unload(List<ulong> kept)
    {
        var leaving = new List<PlayableLocation>();
        foreach (var (id, cell) in loadedCells.ToArray())
        {
            if (cell is null || kept.Contains(id))
                continue;
            leaving.AddRange(cell.playableLocations);
            Tell($"Destroying Playable Locations from cell {id}");
            loadedCells.Remove(id);
            exploredS2CellIDs.Remove(id);
        }

        DespawnPlayableLocations(leaving);
    }

    private void SpawnFallbackLocations()
    {
        foreach (var place in MapPlace.FindOutdoors(map.Center, POI_FALLBACK_DENSITY))
            HandleFallbackLocationSpawning(place);
    }

    private void HandleFallbackLocationSpawning(MapPlace place)
    {
        var cell = S2CellUtil.GetCellId(place.Place, S2CellLevel);
        var location = new PlayableLocation { name = place.Name, lat = place.Place.Latitude, lng = place.Place.Longitude, s2id = cell };
        if (!loadedCells.ContainsKey(cell) || EntityAt(location) is not null
            || PlayableLocationEntities.Count(entity => entity.playableLocation!.s2id == cell) >= LocationPerCell)
            return;
        Tell($"Spawning fallback location entity {place.Name} in cell {cell}");
        EventManager.TriggerEvent(new PlayableLocationEntitiesSpawnedEvent([CreatePlayableLocationEntity(location)]));
    }

    private PlayableLocationEntity? EntityAt(PlayableLocation location) =>
        PlayableLocationEntities.FirstOrDefault(entity => entity.playableLocation!.IsSameCoord(location));

    private PlayableLocationEntity CreatePlayableLocationEntity(PlayableLocation location)
    {
        if (PlayableLocContainer is null)
            Log.Warning("No Playable Location Container provided, using default");
        container ??= PlayableLocContainer ?? Owner;
        var entity = PlayableLocPrefab();
        container.AddChild(entity.Owner);
        entity.Init(map, location);
        playableLocationEntities.Add(entity);
        return entity;
    }

    /// <summary>Nobody awaits a pass, so its failures are logged here.</summary>
    private static async Task Guarded(Task pass)
    {
        try
        {
            await pass;
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }

    private static void Tell(string message) => Log.Info($"<color=green> PlayableLocationManager </color>{message}");
}
