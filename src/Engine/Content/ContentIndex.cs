namespace Nimbara.Engine;

/// <summary>
/// Finds authored files by key. A key is the end of a file's path without its extension: "terms" or "documents/terms".
/// "Sheet[sprite]" means "Sheet/sprite", or just "sprite" if there is no folder with the name of the sheet.
/// </summary>
internal sealed class ContentIndex
{
    private readonly ILookup<string, ContentFile> byName;

    public ContentIndex(IEnumerable<string> folders) =>
        byName = folders.SelectMany(FilesOf).ToLookup(file => Path.GetFileName(file.Key));

    /// <param name="key">See the class.</param>
    /// <param name="endings">The accepted extensions, such as ".png".</param>
    public ContentFile? Find(string key, params string[] endings)
    {
        var bracket = key.IndexOf('[');
        if (bracket <= 0 || !key.EndsWith(']'))
            return FindPath(key, endings);
        var name = key[(bracket + 1)..^1];
        return FindPath($"{key[..bracket]}/{name}", endings) ?? FindPath(name, endings);
    }

    /// <summary>The file with exactly this path, including its extension.</summary>
    public ContentFile? FindExact(string path) =>
        byName[Path.GetFileNameWithoutExtension(path)].FirstOrDefault(file => file.Path == path);

    /// <summary>The keys of the files in all folders with this name.</summary>
    public IEnumerable<string> KeysBelow(string folder) => Below(folder).Select(file => file.Key).Order(StringComparer.Ordinal);

    /// <summary>The files in all folders with this name.</summary>
    public IEnumerable<ContentFile> Below(string folder) => byName.SelectMany(files => files).Where(file => $"/{file.Path}".Contains($"/{folder}/"));

    private ContentFile? FindPath(string path, string[] endings)
    {
        var found = byName[Path.GetFileName(path)].Where(file => endings.Contains(file.Ending) && file.IsNamed(path)).ToArray();
        if (found.Length > 1)
            Log.Warning($"\"{path}\" names both {found[0].Path} and {found[1].Path}; the first one is taken.");
        return found.FirstOrDefault();
    }

    /// <summary>Empty if the folder does not exist, or has been deleted.</summary>
    private static IEnumerable<ContentFile> FilesOf(string folder) =>
        from file in (Directory.Exists(folder) ? Directory.GetFiles(folder, "*", SearchOption.AllDirectories) : []).Order(StringComparer.Ordinal)
        select new ContentFile(file, Path.GetRelativePath(folder, file).Replace(Path.DirectorySeparatorChar, '/'));
}
