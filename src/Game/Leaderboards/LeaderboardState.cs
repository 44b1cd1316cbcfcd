namespace Nimbara.Leaderboards;

/// <summary>The player's place in one leaderboard. Texts are empty before the first refresh.</summary>
public sealed class LeaderboardState
{
    public string LeaderboardGroupId { get; set; } = "";
    public bool HasIntroCutScenePlayed { get; set; }
    public string LeaderboardCycleId { get; set; } = "";
}
