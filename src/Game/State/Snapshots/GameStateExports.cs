using System.Text.Json;

namespace Nimbara.StateManagement;

/// <summary>Named snapshots of the player's records.</summary>
public sealed class GameStateExports
{
    public List<GameStateExport> StateExports { get; set; } = [];

    /// <summary>Where they are kept; without it they last as long as the program.</summary>
    private string? Path { get; init; }

    /// <summary>Those that were kept under a name in the player's data folder.</summary>
    public static GameStateExports Open(string name)
    {
        var path = System.IO.Path.Combine(App.DataFolder, "Snapshots", name + ".json");
        var kept = new GameStateExports { Path = path };
        if (!File.Exists(path))
            return kept;
        try
        {
            kept.StateExports = RecordJson.Read<List<GameStateExport>>(File.ReadAllText(path)) ?? [];
        }
        catch (Exception exception) when (exception is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The snapshots in {path} cannot be read, and are put aside: {exception.Message}");
            WholeFile.SetAside(path);
        }

        return kept;
    }

    /// <summary>Writes them as they are now.</summary>
    public void Keep()
    {
        if (Path is null)
            return;
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(Path)!);
        WholeFile.Write(Path, System.Text.Encoding.UTF8.GetBytes(RecordJson.Write(StateExports)));
    }
}

public sealed class GameStateExport
{
    public string id { get; set; } = "";
    public List<GameState> states { get; set; } = [];
}

/// <summary>One record by its key, as JSON.</summary>
public sealed class GameState
{
    public string id { get; set; } = "";
    public string json { get; set; } = "";
}
