namespace Nimbara.Social;

/// <summary>Will start the social network's service.</summary>
public sealed class InitSocialService : PlaceholderInitStep;
