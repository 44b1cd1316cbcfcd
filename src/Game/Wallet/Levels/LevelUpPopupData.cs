/// <summary>A level to claim, or the way to the next one.</summary>
/// <param name="ClaimingLevelUp">The player reached the level and claims its reward.</param>
/// <param name="XPProgress">Experience gained since the level began.</param>
/// <param name="XPRequired">Experience from this level to the next.</param>
/// <param name="Level">The level shown.</param>
/// <param name="LevelReward">What it gives.</param>
public sealed record LevelUpPopupData(bool ClaimingLevelUp, int XPProgress, int XPRequired, int Level, RewardModel? LevelReward);
