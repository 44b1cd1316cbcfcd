namespace Nimbara.Leaderboards;

/// <summary>One group leaderboard.</summary>
public sealed class LeaderboardController;
