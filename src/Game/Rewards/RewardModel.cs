namespace Nimbara.Rewards;

/// <summary>The rewards of a player level, a place on a leaderboard or a tier.</summary>
public sealed class RewardModel
{
    public int RewardId { get; init; }

    public List<Reward> Rewards { get; init; } = [];
}
