using System.Collections;

namespace Nimbara.Analytics;

/// <summary>Begins to tell what happens. It needs the progress, which knows whether the player is new.</summary>
public sealed class InitAnalyticsService : GameInitStep
{
    public required IAttribution Attribution { get; init; }

    protected override IEnumerator Run()
    {
        if (InitCloud.Among(Dependencies)?.CloudApp is not { } app)
        {
            Fail("InitAnalyticsService: The cloud is not available.");
            yield break;
        }

        Log.Info($"Build version: {BuildMetadata.Instance?.BuildVersion ?? "-"}");
        Scenes.Spawn(new SceneObject("AnalyticsService") { Components = { new AnalyticsService(app.Analytics, Attribution) } });
        // It starts in the next frame.
        yield return null;
        Log.Info($"{GameInitTag}: Analytics service initialized successfully");
        Status = StepStatus.COMPLETE;
        AnalyticsService.Current.TrackGameStart();
    }
}
