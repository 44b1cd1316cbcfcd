namespace Nimbara.Leaderboards;

/// <summary>One of the leaderboards.</summary>
public sealed class LeaderboardModel : Model
{
    public LeaderboardId LeaderboardId { get; init; }

    /// <summary>Introduces the leaderboard, once.</summary>
    public CutsceneModel? StagingLeaderboardIntroCutsceneModel { get; init; }

    /// <summary>The same while the content is being written.</summary>
    public CutsceneModel? DevLeaderboardIntroCutsceneModel { get; init; }

    public CutsceneModel? LeaderboardIntroCutsceneModel => PrefsUtil.GetBool(PrefsUtil.DEV_STORY)
        ? DevLeaderboardIntroCutsceneModel
        : StagingLeaderboardIntroCutsceneModel;
}
