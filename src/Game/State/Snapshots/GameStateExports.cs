namespace Nimbara.StateManagement;

/// <summary>Named snapshots of the player's records.</summary>
public sealed class GameStateExports
{
    public List<GameStateExport> StateExports { get; set; } = [];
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
