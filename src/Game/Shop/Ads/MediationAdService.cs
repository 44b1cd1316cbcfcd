using System.Collections;

namespace Drennic.Ads;

/// <summary>Rewarded ads by way of <see cref="AdMediation"/>. Each is loaded before it is wanted, and again after it was shown.</summary>
public sealed class MediationAdService : Component, IAdService
{
    /// <summary>In seconds. The game begins without ads rather than not at all.</summary>
    private const float LongestStart = 10;

    private const int MostDoublings = 6;

    private readonly AdMediation mediation = new();
    private bool isReady;

    /// <summary>Loads that failed since the last one that did not.</summary>
    private int retries;

    public IEnumerator Initialize(AdConfig config, string platform, bool isProdEnvironment, string userId)
    {
        var rewarded = config.EnableRewardedAds
            ? config.RewardedAdUnits.ConvertAll(unit => unit.GetAdUnitId(platform, isProdEnvironment)).FindAll(static id => id.Length > 0)
            : [];
        mediation.Started += () =>
        {
            InitializeRewardedAds(rewarded);
            isReady = true;
        };
        Owner.Add(mediation);
        mediation.Start(userId, config.PreloadedAdUnits ?? []);
        var deadline = Clock.RealTime + LongestStart;
        while (!isReady && Clock.RealTime < deadline)
            yield return null;
        if (!isReady)
            Log.Warning($"{AdService.LOG_TAG} There are no ads yet. The game goes on without them.");
    }

    public void ShowAdUnit(AdType adType, string adUnitId)
    {
        if (adType == AdType.REWARDED)
            Run(ShowRewardedAd(adUnitId));
        else
            Log.Warning($"{AdService.LOG_TAG} Unsupported Ad type {adType}");
    }

    public void ShowMediationDebugger() => mediation.ShowDebugger();

    public bool IsRewardedAdReady(string adUnitId) => mediation.IsReady(adUnitId);

    private void InitializeRewardedAds(List<string> ids)
    {
        mediation.Loaded += _ => retries = 0;
        mediation.LoadFailed += LoadLater;
        mediation.DisplayFailed += OnHidden;
        mediation.Hidden += OnHidden;
        mediation.RewardReceived += (id, amount, label, revenue) =>
        {
            Log.Info($"{AdService.LOG_TAG} OnRewardedAdReceivedRewardEvent adUnitId=[{id}] amount=[{amount}] label=[{label}]");
            EventManager.TriggerEvent(new RewardedAdCompletedEvent(id, revenue));
        };
        ids.ForEach(mediation.Load);
    }

    /// <summary>In the next frame, because other listeners of this request still have to hear of it.</summary>
    private IEnumerator ShowRewardedAd(string id)
    {
        yield return null;
        if (mediation.IsReady(id))
            mediation.Show(id);
        else
            EventManager.TriggerEvent(new RewardedAdHiddenEvent(id));
    }

    private void OnHidden(string id)
    {
        mediation.Load(id);
        EventManager.TriggerEvent(new RewardedAdHiddenEvent(id));
    }

    /// <summary>Waits longer each time: 2 seconds, 4, 8 and so on, up to 64.</summary>
    private void LoadLater(string id)
    {
        retries++;
        Tweens.Delayed(1 << Math.Min(retries, MostDoublings), () => mediation.Load(id)).Owner(this);
    }
}
