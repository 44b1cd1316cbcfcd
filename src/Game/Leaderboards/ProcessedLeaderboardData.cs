namespace Nimbara.Leaderboards;

/// <summary>A player's place and what it pays.</summary>
/// <param name="PlayerName">As it was typed.</param>
/// <param name="Score">Whole points only.</param>
/// <param name="Position">From 1; equal scores share it.</param>
/// <param name="Rewards">None without a score.</param>
public sealed record ProcessedLeaderboardEntry(string PlayerName, int Score, int Position, IReadOnlyList<Reward> Rewards);

/// <summary>One cycle of a group, ranked.</summary>
public sealed class ProcessedLeaderboardData
{
    private readonly List<ProcessedLeaderboardEntry> entries = [];

    public ProcessedLeaderboardData(IEnumerable<LeaderboardEntry> scores, LeaderboardRewardsModel rewards, DateTime endOfCycle)
    {
        EndOfCycle = endOfCycle;
        var position = 1;
        foreach (var entry in scores.OrderByDescending(static entry => entry.Score))
        {
            var score = (int)entry.Score;
            if (entries is [.., var previous] && score < previous.Score)
                position++;
            GroupScore += score;
            entries.Add(new(entry.PlayerName, score, position, score > 0 ? RewardsOf(rewards.PositionRewards, position, "position") : []));
        }

        Tier = Math.Max(0, rewards.TierThresholds.FindLastIndex(threshold => threshold <= GroupScore));
        GroupRewards = RewardsOf(rewards.TeamRewards, Tier, "tier");
    }

    /// <summary>From 0, the lowest.</summary>
    public int Tier { get; }

    public int GroupScore { get; }

    /// <summary>For each of the group.</summary>
    public IReadOnlyList<Reward> GroupRewards { get; }

    /// <summary>The best first.</summary>
    public IReadOnlyList<ProcessedLeaderboardEntry> Entries => entries;

    /// <summary>In UTC.</summary>
    public DateTime EndOfCycle { get; }

    public ProcessedLeaderboardEntry? FindEntryWithName(string playerName) => entries.Find(entry => entry.PlayerName == playerName);

    /// <summary>What the group and their own place pay a player; nothing for somebody who is not in the group.</summary>
    public List<Reward> RewardsFor(string playerName) =>
        FindEntryWithName(playerName) is { } entry ? [.. GroupRewards, .. entry.Rewards] : [];

    private static List<Reward> RewardsOf(List<RewardModel> models, int id, string what)
    {
        if (models.Find(model => model.RewardId == id) is { } found)
            return found.Rewards;
        // Most places win nothing.
        Log.Info($"Could not get reward for {what} {id}. Returning an empty list.");
        return [];
    }
}
