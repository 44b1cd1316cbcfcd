namespace Nimbara.Leaderboards;

/// <summary>The groups in which the player competes.</summary>
public sealed class LeaderboardsState : FeatureState<V1.LeaderboardState>
{
    public Dictionary<LeaderboardId, LeaderboardState> Leaderboards { get; set; } = [];

    public override V1.LeaderboardState ToProtoBufV1() => new()
    {
        Leaderboards = [.. Leaderboards.Select(board => new V1.Leaderboard
        {
            LeaderboardId = (int)board.Key,
            GroupId = board.Value.LeaderboardGroupId,
            HasIntroCutscenePlayed = board.Value.HasIntroCutScenePlayed,
            CycleId = board.Value.LeaderboardCycleId,
        })],
    };
}
