namespace Nimbara.Ads;

/// <summary>Whether, how often and for what rewarded ads are offered.</summary>
public sealed class AdConfig : JsonConfigObject
{
    public bool EnableAds { get; set; }
    public bool EnableRewardedAds { get; set; }

    /// <summary>Passes the player's account id to the ad service.</summary>
    public bool EnableAdUserId { get; set; }
    public int MaximumAdsPerDay { get; set; } = 50;

    /// <summary>The highest premium price at which the item info also offers an ad.</summary>
    public int AdPaymentReplacementThreshold { get; set; } = 20;
    public List<string>? PreloadedAdUnits { get; set; }
    public List<RewardedAdUnit> RewardedAdUnits { get; set; } = [];
}
