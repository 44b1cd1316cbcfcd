namespace Drennic.Ads;

public enum AdType
{
    BANNER = 0,
    INTERSTITIAL = 1,
    MREC = 2,
    NATIVE = 3,
    REWARDED = 4,
}
