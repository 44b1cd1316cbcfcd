namespace Nimbara;

/// <summary>Versions as they are published, such as "1.4.2".</summary>
public static class GameVersion
{
    /// <summary>A typing error in a published version must not keep anybody out: it counts as 0.0.</summary>
    public static Version Parse(string text, string source)
    {
        if (Version.TryParse(text, out var version))
            return version;
        Log.Warning($"{source} is no version: \"{text}\".");
        return new Version(0, 0);
    }
}
