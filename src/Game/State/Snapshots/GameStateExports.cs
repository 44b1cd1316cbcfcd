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
        return new() { Path = path, StateExports = JsonFile.Read<List<GameStateExport>>(path, RecordJson.Options) ?? [] };
    }

    /// <summary>Writes them as they are now.</summary>
    public void Keep()
    {
        if (Path is not null)
            JsonFile.Write(Path, StateExports, RecordJson.Options);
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
