namespace Nimbara;

/// <summary>This game's version, and those that are published: the newest one, and the lowest that may play.</summary>
public readonly record struct GameVersions(Version App, Version Published, Version Lowest)
{
    public static GameVersions Read(ConfigService<ConfigKey> config) => new(
        Parse(Engine.App.Version, nameof(App)),
        Parse(config.Get<string>(ConfigKey.VersionPublished), nameof(ConfigKey.VersionPublished)),
        Parse(config.Get<string>(ConfigKey.VersionMin), nameof(ConfigKey.VersionMin)));

    /// <summary>
    /// An unreadable published version counts as 0.0, so that a typing error locks nobody out. Missing parts are 0: 1.0
    /// and 1.0.0.0 are the same version.
    /// </summary>
    private static Version Parse(string text, string source)
    {
        if (Version.TryParse(text, out var version))
            return new Version(version.Major, version.Minor, Math.Max(version.Build, 0), Math.Max(version.Revision, 0));
        Log.Warning($"{source} is no version: \"{text}\".");
        return new Version(0, 0);
    }
}
