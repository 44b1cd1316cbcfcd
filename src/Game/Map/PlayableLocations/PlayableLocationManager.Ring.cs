namespace Trelvane.Maps.PlayableLocations;

// The second scheme, and what developers see of both.
public partial class PlayableLocationManager
{
    private static readonly Color plain = new(0, 1, 1);

    private readonly List<PlayableLocationNode> nodes = [];

    /// <summary>In how many directions points are looked for.</summary>
    public float PlayableLocSpawnCount { get; init; } = 5;

    /// <summary>In units.</summary>
    public float PlayableLocMinSpawnRadius { get; init; } = 15;

    public float PlayableLocMaxSpawnRadius { get; init; } = 35;

    /// <summary>Tell the candidates of different cells apart.</summary>
    public List<Color> Colours { get; init; } = [];

    /// <summary>Shows all points that are known, and the borders of their cells.</summary>
    public bool IsDebugShapesVisible
    {
        get;
        set
        {
            field = value;
            nodes.ForEach(node => node.IsNodeVisible = value);
            foreach (var outline in Scenes.GetAll<S2CellVisualizer>(includeInactive: true))
                outline.Owner.Active = value;
        }
    }

    public void ToggleDebugView() => IsDebugShapesVisible = !IsDebugShapesVisible;

    public Task RefreshPossiblePlayableLocations() => RefreshPossiblePlayableLocations(map.Center, S2CellLevel);

    /// <summary>Marks all points of the cells around a place.</summary>
    public async Task RefreshPossiblePlayableLocations(GeoCoordinate place, int level)
    {
        IsPlayableLocationsAvailable = true;
        var center = S2CellUtil.GetCellId(place, level);
        var colour = 0;
        foreach (var id in S2CellUtil.GetNeighbourCells(center, S2CellLevel).Prepend(center))
        {
            if (await GetS2CellPossiblePlayableLocations(id) is not { } cell || !this.Exists())
                continue;
            if (Colours.Count > 0)
                colour = (colour + 1) % Colours.Count;
            foreach (var location in cell.playableLocations)
            {
                var node = new PlayableLocationNode(map, location, Colours.Count > 0 ? Colours[colour] : plain);
                nodes.Add(node);
                Owner.AddChild(new SceneObject("Candidate") { Components = { node } });
            }
        }
    }

    /// <summary>Takes, for each direction, the candidate that lies best; one of each cell.</summary>
    private async Task PassRing()
    {
        if (!IsPlayableLocationsAvailable)
            await RefreshPossiblePlayableLocations();
        nodes.ForEach(static node => node.CalcualteRelativePos());
        var width = 360 / PlayableLocSpawnCount;
        var spawning = new List<PlayableLocation>();
        for (var from = 0f; from < 360; from += width)
        {
            var candidate = nodes
                .Where(node => !exploredS2CellIDs.Contains(node.PlayableLocation.s2id)
                    && node.RelativeAngle > from && node.RelativeAngle < from + width
                    && node.RelativeDistance > PlayableLocMinSpawnRadius && node.RelativeDistance < PlayableLocMaxSpawnRadius)
                .MinBy(node => MathF.Abs(node.RelativeAngle - from - width / 2));
            if (candidate is null)
            {
                Log.Warning($"No Playable Location found for Angle {from}");
                continue;
            }

            spawning.Add(candidate.PlayableLocation);
            exploredS2CellIDs.Add(candidate.PlayableLocation.s2id);
        }

        SpawnPlayableLocations(spawning);
    }

    private void ShowOutline(ulong cell) =>
        Owner.AddChild(new SceneObject("Cell") { Active = IsDebugShapesVisible, Components = { new S2CellVisualizer(map, cell, plain) } });
}
