namespace Nimbara.Engine;

/// <summary>
/// Finds authored files by key. A key is the end of a file's path without its ending: "terms" or "documents/terms".
/// "Sheet[sprite]" means "Sheet/sprite", or "sprite" alone where no folder is named like the sheet.
/// </summary>
internal sealed class ContentIndex
{
    private readonly ILookup<string, ContentFile> byName;

    public ContentIndex(IEnumerable<string> folders) =>
        byName = folders.SelectMany(FilesOf).ToLookup(file => Path.GetFileName(file.Key));

    /// <param name="key">See the class.</param>
    /// <param name="endings">The file endings that will do, such as ".png".</param>
    public ContentFile? Find(string key, params string[] endings)
    {
        var bracket = key.IndexOf('[');
        if (bracket <= 0 || !key.EndsWith(']'))
            return FindPath(key, endings);
        var name = key[(bracket + 1)..^1];
        return FindPath($"{key[..bracket]}/{name}", endings) ?? FindPath(name, endings);
    }

    /// <summary>The file at a whole path, with its ending.</summary>
    public ContentFile? FindExact(string path) =>
        byName[Path.GetFileNameWithoutExtension(path)].FirstOrDefault(file => file.Path == path);

    /// <summary>The keys of the files in every folder of this name.</summary>
    public IEnumerable<string> KeysBelow(string folder) => Below(folder).Select(file => file.Key).Order(StringComparer.Ordinal);

    /// <summary>The files in every folder of this name.</summary>
    public IEnumerable<ContentFile> Below(string folder) => byName.SelectMany(files => files).Where(file => $"/{file.Path}".Contains($"/{folder}/"));

    private ContentFile? FindPath(string path, string[] endings)
    {
        var found = byName[Path.GetFileName(path)].Where(file => endings.Contains(file.Ending) && file.IsNamed(path)).ToArray();
        if (found.Length > 1)
            Log.Warning($"\"{path}\" names both {found[0].Path} and {found[1].Path}; the first one is taken.");
        return found.FirstOrDefault();
    }

    /// <summary>None of a folder that is not there, or not any more.</summary>
    private static IEnumerable<ContentFile> FilesOf(string folder) =>
        from file in (Directory.Exists(folder) ? Directory.GetFiles(folder, "*", SearchOption.AllDirectories) : []).Order(StringComparer.Ordinal)
        select new ContentFile(file, Path.GetRelativePath(folder, file).Replace(Path.DirectorySeparatorChar, '/'));
}
