using System.Diagnostics.CodeAnalysis;

namespace Nimbara.Story;

/// <summary>Where the player is in the story.</summary>
public sealed class StoryState : FeatureState<V1.Story>
{
    /// <summary>Empty in a new game.</summary>
    public string currentChapterID { get; set; } = "";

    /// <summary>Empty in a new game, and when there are no missions left.</summary>
    public string currentMissionID { get; set; } = "";

    /// <summary>The missions of the current chapter, in its order.</summary>
    public List<MissionState> missions { get; set; } = [];

    public CompanionMissionState companionMission { get; set; } = new();

    /// <summary>Whether the player is asked before a cut-scene is skipped.</summary>
    public bool showSkipWarning { get; set; } = true;

    public bool IsChapterComplete => missions.Count > 0 && missions.TrueForAll(static mission => mission.IsComplete);

    public bool TryFindMission(string? missionID, [NotNullWhen(true)] out MissionState? state)
    {
        state = string.IsNullOrEmpty(missionID) ? null : missions.Find(mission => mission.MissionID == missionID);
        return state is not null;
    }

    public override V1.Story ToProtoBufV1() => new()
    {
        CurrentChapterId = currentChapterID,
        CurrentMissionId = currentMissionID,
        Missions = [.. missions.Select(mission => new V1.Mission(mission))],
        CompanionMission = new()
        {
            Mission = new(companionMission),
            CollectedItemCount = companionMission.CollectedItemCount,
            CompanionMissionQueue = [.. companionMission.CompanionMissionQueue],
        },
        ShowSkipWarning = showSkipWarning,
    };
}
