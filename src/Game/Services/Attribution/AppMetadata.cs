namespace Nimbara;

/// <summary>The ids under which the game is known outside.</summary>
public sealed class AppMetadata : SingletonAsset<AppMetadata>
{
    public const BuildEnv BUILD_TYPE = BuildEnv.Production;

    public AppIdData Staging { get; init; } = new();

    public AppIdData Production { get; init; } = new();

    public AppIdData GetAppData() => GetEnvAppData(BUILD_TYPE);

    public AppIdData GetEnvAppData(BuildEnv buildEnv) => buildEnv switch
    {
        BuildEnv.Staging => Staging,
        BuildEnv.Production => Production,
        _ => throw new NotImplementedException($"Build type '{buildEnv}' has not been specified or implemented"),
    };
}
