namespace Trelvane.Core;

/// <summary>What is known about this build of the game. Written by the build itself.</summary>
public sealed class BuildMetadata : SingletonAsset<BuildMetadata>
{
    /// <summary>Who built it.</summary>
    public string BuildSource { get; init; } = "";

    public string BuildDate { get; init; } = "";

    public string BuildVersion { get; init; } = "";

    /// <summary>Its running number.</summary>
    public string BuildVersionCode { get; init; } = "";

    public string GitBranch { get; init; } = "";

    public string GitHashFull { get; init; } = "";

    public string GitHashShort => GitHashFull.Length > 7 ? GitHashFull[..7] : GitHashFull;
}
