namespace Nimbara;

/// <summary>The ids under which the game is known outside.</summary>
public sealed class AppMetadata : SingletonAsset<AppMetadata>
{
    public AppIdData Production { get; init; } = new();

    public AppIdData GetAppData() => Production;
}
