using System.Collections;

namespace Nimbara.Ads;

/// <summary>Starts the rewarded ads, and with a new day their count.</summary>
public sealed class InitAds : GameInitStep
{
    private static readonly TimeSpan day = TimeSpan.FromHours(24);

    protected override IEnumerator Run()
    {
        Log.Info($"{GameInitTag} Start initialization of Ad mediator");
        var service = new AdService();
        Scenes.Spawn(new SceneObject("AdService") { Components = { service } });
        var options = GameStateManager.Instance!.PlayerOptions;
        // Either way: after a clock that was a year ahead, there would be no ads for a year.
        if ((Clock.UtcNow - options.LastDailyAdViewsReset).Duration() > day)
        {
            (options.DailyAdViews, options.LastDailyAdViewsReset) = (0, Clock.UtcNow);
            _ = options.Save();
        }

        yield return service.Initialize(
            ConfigService.Read<AdConfig>(ConfigKey.Ad_Config), ConfigService.Read<string>(ConfigKey.Ad_PlacementThreshold), options.DailyAdViews);
        Log.Info($"{GameInitTag} Ad mediator initialized");
        Status = StepStatus.COMPLETE;
    }
}
