using System.Globalization;
using ProtoBuf;

namespace Trelvane.Core.Storage;

/// <summary>Keeps each record as one file in the data folder: the bare bytes of its message.</summary>
public sealed class LocalStorageStateRepository : AStateRepository
{
    private string folder = "";

    /// <summary>The folder of the records below the data folder.</summary>
    public string SubPath { get; init; } = "State";

    // Kept, because records are also saved beside the main thread while the program ends.
    protected override void OnCreated()
    {
        folder = Path.Combine(App.DataFolder, SubPath);
        WholeFile.RemoveRemains(folder);
    }

    public override void Save<T>(T state, string id)
    {
        if (IsSavingAllowed)
            WholeFile.Write(Path.Combine(folder, id), file => Serializer.NonGeneric.Serialize(file, state));
    }

    public override T? Load<T>(string id) where T : class
    {
        var path = Path.Combine(folder, id);
        if (!File.Exists(path))
            return null;
        using var file = File.OpenRead(path);
        return Serializer.Deserialize<T>(file);
    }

    /// <summary>The same record gets the same name, however often the game starts with it.</summary>
    public override string KeepCopy(string id)
    {
        var path = Path.Combine(folder, id);
        var copy = string.Create(CultureInfo.InvariantCulture, $"{id}.kept-{File.GetLastWriteTimeUtc(path):yyyyMMdd-HHmmss}");
        if (!File.Exists(Path.Combine(folder, copy)))
            WholeFile.Write(Path.Combine(folder, copy), File.ReadAllBytes(path));
        return copy;
    }

    public override Task DeleteAllState()
    {
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
        return Task.CompletedTask;
    }
}
