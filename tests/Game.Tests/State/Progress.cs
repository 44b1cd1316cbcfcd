using ProtoBuf;

namespace Nimbara.Game.Tests.State;

/// <summary>
/// The part of a running game that keeps the player's progress: the records, the store and the data folder.
/// </summary>
internal sealed class Progress : IDisposable
{
    public Progress(string? dataFolder = null, TimeZoneInfo? zone = null, params AStateRepository[] others)
    {
        Player = new HeadlessPlayer(new HeadlessOptions { DataFolder = dataFolder, Zone = zone ?? TimeZoneInfo.Utc });
        Manager = new GameStateManager
        {
            LocalSnapshotsSaveData = new() { RepositoryType = RepositoryType.Dev, GameStateExports = new() },
            SimulationSaveData = new() { RepositoryType = RepositoryType.Dev, GameStateExports = GameStateExports.Open("simulated") },
        };
        var device = new LocalStorageStateRepository { RepositoryType = RepositoryType.Local };
        Scenes.Spawn(new SceneObject("Progress") { Components = { Store, Manager, device } });
        foreach (var other in others)
            Store.Owner.Add(other);
        Store.Initialize([.. others, device]);
    }

    public HeadlessPlayer Player { get; }

    public StoreService Store { get; } = new();

    public GameStateManager Manager { get; }

    public string Folder => Path.Combine(Player.DataFolder, "State");

    public string FileOf(string key) => Path.Combine(Folder, key);

    /// <summary>Every record as it would be saved now.</summary>
    public Dictionary<string, string> Encode() => Manager.Records.ToDictionary(record => record.Key, record => Encode(record.ToMessage()));

    public static string Encode(object message)
    {
        var bytes = new MemoryStream();
        Serializer.NonGeneric.Serialize(bytes, message);
        return Convert.ToHexString(bytes.ToArray());
    }

    /// <summary>The file of a record that another encoder wrote.</summary>
    public static string Recorded(string key) => Path.Combine(AppContext.BaseDirectory, "State", "Recorded", key + ".bin");

    public void LoadRecorded()
    {
        Directory.CreateDirectory(Folder);
        foreach (var record in Manager.Records)
            File.Copy(Recorded(record.Key), FileOf(record.Key));
        Load();
    }

    /// <summary>Loads all records as a start of the game does.</summary>
    public void Load()
    {
        foreach (var record in Manager.Records)
        {
            Player.Wait(record.Load(Store));
            record.TakeLoaded();
        }
    }

    public void Dispose() => Player.Dispose();
}
