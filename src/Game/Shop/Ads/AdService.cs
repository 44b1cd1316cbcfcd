namespace Nimbara.Ads;

/// <summary>Rewarded ads, for what costs premium currency otherwise.</summary>
public static class AdService
{
    /// <summary>Ads are offered only once there are any.</summary>
    public static bool ShouldShowAds { get; internal set; }
}
