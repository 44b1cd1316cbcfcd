namespace Trelvane.Core;

/// <summary>Describes this build of the game. The build writes the file.</summary>
public sealed class BuildMetadata : SingletonAsset<BuildMetadata>
{
    /// <summary>Who or what built it.</summary>
    public string BuildSource { get; init; } = "";

    public string BuildDate { get; init; } = "";

    public string BuildVersion { get; init; } = "";

    /// <summary>The build number.</summary>
    public string BuildVersionCode { get; init; } = "";

    /// <summary>Built by a developer to try things out, not for players.</summary>
    public bool IsDevelopment { get; set; }

    public string GitBranch { get; init; } = "";

    public string GitHashFull { get; init; } = "";

    public string GitHashShort => GitHashFull.Length > 7 ? GitHashFull[..7] : GitHashFull;
}
