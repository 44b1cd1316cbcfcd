namespace Trelvane.Maps.PlayableLocations;

// Where the points of a cell come from.
public partial class PlayableLocationManager
{
    /// <summary>Null for a cell without a file.</summary>
    private readonly Dictionary<ulong, PlayableLocationCell?> loadedCells = [];

    /// <summary>Asked first. Null if all cells ship with the game.</summary>
    public ARepository? Repository { get; init; }

    public APlayableLocationSerializer? PlayableLocationSerializer { get; set; }

    /// <summary>Whether any cell was asked for.</summary>
    public bool IsPlayableLocationsAvailable { get; private set; }

    private async Task<List<PlayableLocation>?> GetPlayableLocationAtS2Cell(ulong id)
    {
        IsPlayableLocationsAvailable = true;
        if (await GetS2CellPossiblePlayableLocations(id) is { } cell)
            return cell.playableLocations;
        Tell($"Cell {id} is null");
        return null;
    }

    private async Task<PlayableLocationCell?> GetS2CellPossiblePlayableLocations(ulong id)
    {
        if (loadedCells.TryGetValue(id, out var known))
            return known;
        var (cell, isCertain) = await LoadCellData(id);
        // After a failed download, the next pass asks again.
        if (isCertain && this.Exists() && loadedCells.TryAdd(id, cell))
            ShowOutline(id);
        return loadedCells.GetValueOrDefault(id);
    }

    private async Task<(PlayableLocationCell? Cell, bool IsCertain)> LoadCellData(ulong id)
    {
        var (text, isCertain) = await Fetch($"{id}.json");
        var key = $"PlayableLocations/{id}";
        if (string.IsNullOrEmpty(text) && Assets.Has<string>(key))
            text = await Assets.LoadAsync<string>(key);
        if (string.IsNullOrEmpty(text))
        {
            Log.Warning($"Missing S2Cell Json for Cell {id}");
            return (null, isCertain);
        }

        if (PlayableLocationSerializer!.TryDeserialize(text, out var cell))
            return (cell, true);
        Log.Warning($"Cannot deserialize S2Cell data for Cell {id}");
        return (null, true);
    }

    private async Task<(string? Text, bool IsCertain)> Fetch(string name)
    {
        if (Repository is null)
            return (null, true);
        try
        {
            return (await Repository.FetchTextAsync(name), true);
        }
        catch (Exception exception)
        {
            return (null, exception is FileNotFoundException);
        }
    }
}
