using System.Collections;

namespace Drennic.Ads;

/// <summary>A source of advertisements.</summary>
public interface IAdService
{
    /// <summary>Ends when there can be ads.</summary>
    IEnumerator Initialize(AdConfig config, string platform, bool isProdEnvironment, string userId);

    void ShowAdUnit(AdType adType, string adUnitId);

    void ShowMediationDebugger();

    bool IsRewardedAdReady(string adUnitId);
}
