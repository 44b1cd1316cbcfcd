namespace Nimbara.Engine;

/// <summary>An authored file.</summary>
/// <param name="FullPath">Where it lies on this machine.</param>
/// <param name="Path">Relative to the content folder, with "/" on every system.</param>
internal sealed record ContentFile(string FullPath, string Path)
{
    public string Ending { get; } = System.IO.Path.GetExtension(Path);

    /// <summary>The path without its extension.</summary>
    public string Key { get; } = Path[..^System.IO.Path.GetExtension(Path).Length];

    public bool IsNamed(string key) =>
        Key.EndsWith(key, StringComparison.Ordinal) && (Key.Length == key.Length || Key[^(key.Length + 1)] == '/');
}
