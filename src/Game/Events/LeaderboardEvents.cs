namespace Nimbara.Events;

/// <summary>Asks to open the pop-up of a leaderboard.</summary>
public sealed class OpenLeaderboardEvent(LeaderboardId id) : LeaderboardEvent(id);

/// <summary>Asks to open the results of a leaderboard.</summary>
public sealed class OpenLeaderboardResultsEvent(LeaderboardId id) : LeaderboardEvent(id);

/// <summary>Asks a leaderboard to refresh its scores from the cloud.</summary>
public sealed class LeaderboardRefreshRequestEvent(LeaderboardId id) : LeaderboardEvent(id);

/// <summary>A leaderboard refreshed its scores.</summary>
public sealed class LeaderboardRefreshedEvent(LeaderboardId id, LeaderboardController leaderboardController)
    : LeaderboardEvent(id)
{
    public LeaderboardController LeaderboardController { get; } = leaderboardController;
}

/// <summary>Asks to play the cut-scene that introduces a leaderboard.</summary>
public sealed class PlayLeaderboardCutsceneEvent(LeaderboardId id) : LeaderboardEvent(id);

/// <summary>The cut-scene that introduces a leaderboard ended.</summary>
public sealed class LeaderboardCutsceneCompleteEvent(LeaderboardId id) : LeaderboardEvent(id);

/// <summary>The leaderboard pop-up finished loading its scores.</summary>
public sealed class LeaderboardFinishedLoadingEvent(LeaderboardId id) : LeaderboardEvent(id);
