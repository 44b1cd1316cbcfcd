using System.Collections;

namespace Drennic.Cloud;

/// <summary>Fetches what is published for the game and creates the service that serves it.</summary>
public abstract class InitRemoteConfigService<TService, TKey> : GameInitStep
    where TService : RemoteConfigService<TKey>, new()
    where TKey : struct, Enum
{
    private const string LogTag = "<color=orange>[Cloud.RemoteConfig]</color>";

    protected override IEnumerator Run()
    {
        if (InitCloud.Among(Dependencies) is not { } cloud)
        {
            Fail("InitRemoteConfigService: Cannot find InitCloud dependency");
            yield break;
        }

        if (cloud.CloudApp is not { RemoteConfig: var source })
        {
            Fail("InitRemoteConfigService: The cloud is not available");
            yield break;
        }

        var fetch = Fetch(source);
        yield return Wait.Until(() => fetch.IsCompleted);
        if (fetch.IsCanceled)
        {
            Fail("InitRemoteConfigService: Initialization cancelled");
            yield break;
        }

        if (fetch.Exception is { } reason)
        {
            // Not logged as an error, which would tell the player that the game cannot start.
            StatusMessage = $"{LogTag}: Could not populate config from remote source. Will continue with offline default configuration";
            Log.Warning($"{StatusMessage} ({reason.GetBaseException().Message})");
        }

        var service = new TService();
        Scenes.Spawn(new SceneObject("RemoteConfigService") { Components = { service } });
        var initialization = service.Initialize(source);
        yield return Wait.Until(() => initialization.IsCompleted);
        if (initialization.IsCanceled)
        {
            Fail("InitRemoteConfigService: Initialization cancelled");
        }
        else if (initialization.Exception is { } exception)
        {
            Log.Exception(exception.GetBaseException(), this);
            Fail($"InitRemoteConfigService: Initialization failed: {exception.GetBaseException()}");
        }
        else
        {
            Log.Info($"{LogTag}:Cloud remote config service initialized successfully");
            Status = StepStatus.COMPLETE;
        }
    }

    private static async Task Fetch(IRemoteConfig source)
    {
        await source.Initialize();
        await source.SetFetchSettings(timeout: TimeSpan.Zero, minimumInterval: TimeSpan.Zero);
        await source.FetchAndActivate();
    }
}
