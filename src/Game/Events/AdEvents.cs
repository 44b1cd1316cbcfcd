namespace Drennic.Events;

/// <summary>Asks the ad service to show an ad unit.</summary>
public sealed class ShowAdUnitEvent(AdType adType, string adUnitId) : AdEvent
{
    public AdType AdType { get; } = adType;
    public string AdUnitId { get; } = adUnitId;
}

/// <summary>Asks the ad service to show the rewarded ad of a placement.</summary>
public sealed class ShowRewardedAdUnitEvent(string adPlacement) : AdEvent
{
    public string AdPlacement { get; } = adPlacement;
}

/// <summary>A rewarded ad was watched to its end.</summary>
public sealed class RewardedAdCompletedEvent(string adUnitId, double revenue) : AdEvent
{
    public string AdUnitId { get; } = adUnitId;
    public double Revenue { get; } = revenue;
}

/// <summary>A rewarded ad was closed, watched or not.</summary>
public sealed class RewardedAdHiddenEvent(string adUnitId) : AdEvent
{
    public string AdUnitId { get; } = adUnitId;
}

/// <summary>Asks the reward manager to grant the reward of a watched rewarded ad.</summary>
public sealed class ProcessRewardFromAdEvent(string adUnitId, RewardedAdUnit rewardedAdUnitData, double revenue) : AdEvent
{
    public string AdUnitId { get; } = adUnitId;
    public RewardedAdUnit RewardedAdUnitData { get; } = rewardedAdUnitData;
    public double Revenue { get; } = revenue;
}

/// <summary>Asks the ad service to open the ad mediation's debugger.</summary>
public sealed class ShowMediationDebuggerEvent : AdEvent;

/// <summary>Asks for the ad unit of a placement and whether an ad is loaded; an unknown placement gets no answer.</summary>
public sealed class RequestRewardedAdUnitDataEvent(string adPlacement, Action<RewardedAdUnit?, bool> callback) : AdEvent
{
    public string AdPlacement { get; } = adPlacement;
    public Action<RewardedAdUnit?, bool> Callback { get; } = callback;
}

/// <summary>The number of rewarded ads watched today, to be saved.</summary>
public sealed class SaveDailyAdViewCountEvent(int dailyAdViews) : AdEvent
{
    public int DailyAdViews { get; } = dailyAdViews;
}

/// <summary>Asks the ad service to reset today's count.</summary>
public sealed class ResetDailyAdViewCountEvent : AdEvent;
