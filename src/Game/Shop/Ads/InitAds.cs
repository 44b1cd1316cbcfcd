namespace Nimbara.Ads;

/// <summary>Will start the rewarded ads.</summary>
public sealed class InitAds : PlaceholderInitStep;
