using System.Globalization;
using ProtoBuf;

namespace Trelvane.Core.Storage;

/// <summary>
/// Keeps each record as one file in the data folder: the bare bytes of its message. Records that are saved together
/// reach the disk together or not at all.
/// </summary>
public sealed class LocalStorageStateRepository : AStateRepository
{
    /// <summary>What the disk refused is written with what is saved next, because that may rest on it.</summary>
    private readonly Dictionary<string, byte[]> unwritten = [];

    private string path = "";
    private WholeFolder folder = new("");

    /// <summary>The folder of the records below the data folder.</summary>
    public string SubPath { get; init; } = "State";

    // Kept, because records are also saved beside the main thread while the program ends.
    protected override void OnCreated()
    {
        path = Path.Combine(App.DataFolder, SubPath);
        folder = new WholeFolder(path);
        WholeFile.RemoveRemains(path);
    }

    public override void Save<T>(T state, string id) => SaveAll(new Dictionary<string, object> { [id] = state });

    public override void SaveAll(IReadOnlyDictionary<string, object> states)
    {
        if (!IsSavingAllowed)
            return;
        List<Exception> failures = [];
        foreach (var (id, state) in states)
        {
            try
            {
                unwritten[id] = Encode(state);
            }
            catch (Exception exception)
            {
                failures.Add(new InvalidDataException($"{id} cannot be encoded.", exception));
            }
        }

        folder.Write(unwritten);
        unwritten.Clear();
        if (failures.Count > 0)
            throw new AggregateException(failures);
    }

    public override T? Load<T>(string id) where T : class
    {
        var record = folder.PathOf(id);
        if (!File.Exists(record))
            return null;
        using var file = File.OpenRead(record);
        return Serializer.Deserialize<T>(file);
    }

    /// <summary>
    /// The same record gets the same name, however often the game starts with it. While nothing is saved, nothing can be
    /// written over it either.
    /// </summary>
    public override string? KeepCopy(string id)
    {
        var record = folder.PathOf(id);
        if (!IsSavingAllowed || !File.Exists(record))
            return null;
        var copy = string.Create(CultureInfo.InvariantCulture, $"{id}.kept-{File.GetLastWriteTimeUtc(record):yyyyMMdd-HHmmss}");
        if (!File.Exists(Path.Combine(path, copy)))
            WholeFile.Write(Path.Combine(path, copy), File.ReadAllBytes(record));
        return copy;
    }

    public override Task DeleteAllState()
    {
        unwritten.Clear();
        if (Directory.Exists(path))
            Directory.Delete(path, recursive: true);
        return Task.CompletedTask;
    }

    private static byte[] Encode(object state)
    {
        var bytes = new MemoryStream();
        Serializer.NonGeneric.Serialize(bytes, state);
        return bytes.ToArray();
    }
}
