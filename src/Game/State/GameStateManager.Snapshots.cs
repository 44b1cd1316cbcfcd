using System.Collections;
using System.Globalization;
using System.Text.Json.Nodes;

namespace Nimbara.StateManagement;

// Developers save named copies of all records, and load them to start wherever they like.
public sealed partial class GameStateManager
{
    public ScriptableStorageStateRepository? LocalSnapshotsSaveData { get; init; }

    /// <summary>Snapshots of games that the play simulator played.</summary>
    public ScriptableStorageStateRepository? SimulationSaveData { get; init; }

    /// <summary>Saves all records under a name made of the current mission and the date.</summary>
    public void SaveSnapshot(bool simulatedGameplay)
    {
        if (story.Current is not { } current)
        {
            Log.Warning("Unable to capture snapshot of state. StoryState is null");
            return;
        }

        var name = string.Create(CultureInfo.InvariantCulture,
            $"{current.currentMissionID}_{Clock.Now:MM-dd-yyyy}{(simulatedGameplay ? "_Simulated" : "")}");
        if ((simulatedGameplay ? SimulationSaveData : LocalSnapshotsSaveData) is { } repository)
            App.HoldOpen(Capture(repository));

        async Task Capture(ScriptableStorageStateRepository repository)
        {
            try
            {
                await SaveCapturedState(repository, name);
                Log.Info($"{LogTag} Captured {(simulatedGameplay ? "simulated " : "")}state {name}");
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                Log.Error($"{LogTag} The snapshot {name} lasts only as long as the program: {exception.Message}");
            }
        }
    }

    public Task SaveCapturedState(ScriptableStorageStateRepository repo, string stateName)
    {
        repo.SetExport(stateName, createNewExportIfIdNotFound: true);
        return repo.SaveAllAsync(Records.ToDictionary(record => record.Key, record => record.ToMessage()));
    }

    public IEnumerator LoadSnapshot(string stateName)
    {
        yield return LoadCapturedState(stateName);
        Log.Info($"{LogTag} Loaded state {stateName}");
    }

    /// <summary>Replaces the player's progress with a snapshot. One that cannot be read changes nothing.</summary>
    public async Task LoadCapturedState(string stateName)
    {
        var repository = new[] { SimulationSaveData, LocalSnapshotsSaveData }
            .FirstOrDefault(candidate => candidate?.SetExport(stateName, createNewExportIfIdNotFound: false) ?? false);
        if (repository is null)
        {
            Log.Warning($"{LogTag} There is no snapshot {stateName}. The progress stays as it is.");
            return;
        }

        try
        {
            var isEmpty = true;
            foreach (var record in Records)
                isEmpty &= await record.Load(repository) != LoadOutcome.Found;
            if (isEmpty)
                throw new InvalidDataException("It is empty.");
        }
        catch (Exception exception)
        {
            Log.Warning($"{LogTag} The snapshot {stateName} cannot be read. The progress stays as it is. {exception.Message}");
            return;
        }

        foreach (var record in Records)
            record.TakeLoaded();
        IsNewGame = false;
        await TryToWriteAll();
    }

    public void ClearSimulatedSnapshots() => SimulationSaveData?.DeleteAllState_MainThread();

    /// <summary>All records as text, for bug reports. It holds the player's name and places.</summary>
    public string AsJson()
    {
        GameRecord[] inOrder =
        [
            mergeGrid, itemProgression, itemStorage, mergeTasks, creatures, story, currency, rewards,
            tutorial, shop, secondaryObjective, tethers, playerOptions, leaderboards, achievements,
        ];
        var json = new JsonObject(inOrder.Select(record => KeyValuePair.Create(record.Key, RecordJson.ToNode(record.ToMessage()))));
        return json.ToJsonString(RecordJson.Options);
    }
}
