namespace Nimbara.Ads;

/// <summary>A place where an ad is offered, such as "Rewarded_Energy", and what watching it gives.</summary>
public sealed class RewardedAdUnit
{
    public string AdUnitName { get; set; } = "";
    public string AdUnitId_IOS_Dev { get; set; } = "";
    public string AdUnitId_Google_Dev { get; set; } = "";
    public string AdUnitId_IOS_Prod { get; set; } = "";
    public string AdUnitId_Google_Prod { get; set; } = "";

    /// <summary>The name of a reward type.</summary>
    public string RewardType { get; set; } = "";
    public int RewardValueInt { get; set; }
    public string RewardValueString { get; set; } = "";
    public bool DisplayPopup { get; set; }

    /// <returns>Empty for a platform that is not known.</returns>
    public string GetAdUnitId(string platform, bool isProdEnvironment) => platform switch
    {
        AdService.IOS => isProdEnvironment ? AdUnitId_IOS_Prod : AdUnitId_IOS_Dev,
        AdService.ANDROID => isProdEnvironment ? AdUnitId_Google_Prod : AdUnitId_Google_Dev,
        AdService.DESKTOP => AdUnitId_Google_Dev,
        _ => "",
    };
}
