using Nimbara.Rewards;

namespace Nimbara.UI;

/// <summary>The icon of a reward, which flies to its place in the HUD.</summary>
public sealed class AnimateToViewOnReward : Component
{
    public RewardType RewardType { get; init; }
}
