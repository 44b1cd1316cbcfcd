namespace Nimbara.Leaderboards;

public enum LeaderboardId
{
    NONE = 0,
    END_GAME = 1,
}
