namespace Nimbara.Rewards;

/// <summary>The rewards of a leaderboard's cycle.</summary>
public sealed class LeaderboardRewardsModel
{
    /// <summary>To each player, by place from 1.</summary>
    public List<RewardModel> PositionRewards { get; init; } = [];

    /// <summary>To everybody in the group, by tier from 0.</summary>
    public List<RewardModel> TeamRewards { get; init; } = [];

    /// <summary>The score from which a group is in a tier.</summary>
    public List<int> TierThresholds { get; init; } = [];
}
