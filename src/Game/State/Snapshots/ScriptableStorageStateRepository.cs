namespace Nimbara.StateManagement;

/// <summary>Keeps records as text in the selected snapshot.</summary>
public sealed class ScriptableStorageStateRepository : AStateRepository
{
    /// <summary>Records are saved from several threads at once.</summary>
    private readonly Lock access = new();

    private GameStateExport? export;

    public GameStateExports? GameStateExports { get; init; }

    /// <summary>Selects a snapshot for what is saved and loaded from now on.</summary>
    /// <returns>False when there is none of this name and none was to be made.</returns>
    public bool SetExport(string exportID, bool createNewExportIfIdNotFound)
    {
        lock (access)
        {
            export = GameStateExports?.StateExports.Find(candidate => candidate.id == exportID);
            if (export is not null)
            {
                Log.Info($"Set export state: {exportID}");
                return true;
            }

            if (!createNewExportIfIdNotFound || GameStateExports is null)
                return false;
            Log.Info($"Create new export state for {exportID}");
            export = new() { id = exportID };
            GameStateExports.StateExports.Add(export);
            return true;
        }
    }

    public override void Save<T>(T state, string id)
    {
        if (!IsSavingAllowed)
            return;
        var json = RecordJson.Write(state);
        lock (access)
        {
            if (!IsReady($"Export was not defined for save {id}"))
                return;
            var record = export!.states.Find(candidate => candidate.id == id);
            if (record is null)
            {
                Log.Info($"Create new game state for {export.id}:{id}");
                export.states.Add(record = new() { id = id });
            }

            record.json = json;
        }
    }

    /// <summary>The snapshot is complete now, so it is written to disk.</summary>
    public override void SaveAll(IReadOnlyDictionary<string, object> states)
    {
        base.SaveAll(states);
        lock (access)
            GameStateExports?.Keep();
    }

    public override T? Load<T>(string id) where T : class
    {
        string json;
        lock (access)
        {
            if (!IsReady("Export id was not defined."))
                return null;
            if (export!.states.Find(candidate => candidate.id == id) is not { } record)
            {
                Log.Warning($"{export.id} {id} not found in list.");
                return null;
            }

            json = record.json;
        }

        return RecordJson.Read<T>(json);
    }

    public override Task DeleteAllState()
    {
        DeleteAllState_MainThread();
        return Task.CompletedTask;
    }

    public void DeleteAllState_MainThread()
    {
        lock (access)
        {
            GameStateExports?.StateExports.Clear();
            GameStateExports?.Keep();
        }
    }

    private bool IsReady(string withoutExport)
    {
        if (GameStateExports is null)
            Log.Warning("The state-save asset was not found.");
        else if (export is null)
            Log.Warning(withoutExport);
        return GameStateExports is not null && export is not null;
    }
}
