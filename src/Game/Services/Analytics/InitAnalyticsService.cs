using System.Collections;

namespace Nimbara.Analytics;

/// <summary>Starts the analytics. They need the player's progress, which tells whether the player is new.</summary>
public sealed class InitAnalyticsService : CloudInitStep
{
    public required IAttribution Attribution { get; init; }

    protected override IEnumerator Run(InitCloud cloud, ICloudApp app)
    {
        Log.Info($"Build version: {BuildMetadata.Instance?.BuildVersion ?? "-"}");
        Scenes.Spawn(new SceneObject("AnalyticsService") { Components = { new AnalyticsService(app.Analytics, Attribution) } });
        // It starts in the next frame.
        yield return null;
        Log.Info($"{GameInitTag}: Analytics service initialized successfully");
        Status = StepStatus.COMPLETE;
        AnalyticsService.Current.TrackGameStart();
    }
}
