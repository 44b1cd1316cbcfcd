using System.Text.Json;

namespace Nimbara.StateManagement;

/// <summary>Named snapshots of the player's records.</summary>
public sealed class GameStateExports
{
    private readonly List<GameStateExport> authored = [];

    /// <summary>Read on first use, which for players never comes.</summary>
    public List<GameStateExport> StateExports => field ??= [.. ReadAuthored(), .. Path is null ? [] : JsonFile.Read<List<GameStateExport>>(Path, RecordJson.Options) ?? []];

    /// <summary>Where they are saved. Without it, they last as long as the program.</summary>
    private string? Path { get; init; }

    /// <summary>The definition of the snapshots that ship with the game.</summary>
    private string? Authored { get; init; }

    /// <summary>The authored snapshots, followed by those saved under this name in the player's data folder.</summary>
    public static GameStateExports Open(string name, string? authored = null) =>
        new() { Path = System.IO.Path.Combine(App.DataFolder, "Snapshots", name + ".json"), Authored = authored };

    /// <summary>Saves them, apart from the authored ones.</summary>
    public void Keep()
    {
        if (Path is not null)
            JsonFile.Write(Path, StateExports.Except(authored).ToList(), RecordJson.Options);
    }

    /// <summary>Each has the form of the dump in a bug report, under its name.</summary>
    private List<GameStateExport> ReadAuthored()
    {
        if (Authored is not null)
        {
            authored.AddRange(Definitions.Read<Dictionary<string, Dictionary<string, JsonElement>>>(Authored).Select(static snapshot => new GameStateExport
            {
                id = snapshot.Key, states = [.. snapshot.Value.Select(static record => new GameState { id = record.Key, json = record.Value.GetRawText() })],
            }));
        }

        return authored;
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
