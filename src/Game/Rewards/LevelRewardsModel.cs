/*
 * Finds the reward of a player level, with RewardId serving as the level.
 */
using System.Diagnostics.CodeAnalysis;

namespace Nimbara.Rewards;

/// <summary>What each player level gives.</summary>
public sealed class LevelRewardsModel
{
    public IReadOnlyList<RewardModel> LevelRewards { get; init; } = [];

    public bool TryGetLevelReward(int level, [NotNullWhen(true)] out RewardModel? reward)
    {
        // The list needs no order; of several matches the first counts.
        reward = LevelRewards.FirstOrDefault(candidate => candidate.RewardId == level);
        return reward is not null;
    }
}
