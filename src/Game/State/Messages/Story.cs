using System.ComponentModel;
using ProtoBuf;

namespace Nimbara.Generated.V1;

/// <summary>Where the player is in the story.</summary>
[ProtoContract]
public sealed class Story : Extensible, IStateMessage<StoryState>
{
    [ProtoMember(1), DefaultValue("")]
    public string CurrentChapterId { get; set; } = "";

    [ProtoMember(2), DefaultValue("")]
    public string CurrentMissionId { get; set; } = "";

    [ProtoMember(3)]
    public List<Mission> Missions { get; set; } = [];

    [ProtoMember(4)]
    public CompanionMission? CompanionMission { get; set; }

    /// <summary>Ask before a part of the story is skipped.</summary>
    [ProtoMember(5)]
    public bool ShowSkipWarning { get; set; }

    public StoryState ToClientState() => new()
    {
        currentChapterID = CurrentChapterId,
        currentMissionID = CurrentMissionId,
        missions = [.. Missions.Select(mission => mission.FillInto(new MissionState()))],
        companionMission = ReadCompanionMission(),
        showSkipWarning = ShowSkipWarning,
    };

    private CompanionMissionState ReadCompanionMission()
    {
        if (CompanionMission is not { } saved)
            return new();
        if (saved.Mission is null)
        {
            Log.Warning("The saved companion mission is not complete and is left out.");
            return new();
        }

        return saved.Mission.FillInto(new CompanionMissionState
        {
            CollectedItemCount = saved.CollectedItemCount,
            CompanionMissionQueue = new(saved.CompanionMissionQueue),
        });
    }
}

[ProtoContract]
public sealed class Mission : Extensible
{
    public Mission() { }

    public Mission(MissionState state)
    {
        MissionId = state.MissionID;
        Status = (int)(state is { IsBeingIntroduced: true, InProgress: true } ? StoryStateEnum.NEW : state.Status);
        AreRewardsClaimed = state.AreRewardsClaimed;
    }

    [ProtoMember(1), DefaultValue("")]
    public string MissionId { get; set; } = "";

    [ProtoMember(2)]
    public int Status { get; set; }

    [ProtoMember(3)]
    public bool AreRewardsClaimed { get; set; }

    internal TState FillInto<TState>(TState state) where TState : MissionState
    {
        state.MissionID = MissionId;
        state.Status = (StoryStateEnum)Status;
        state.AreRewardsClaimed = AreRewardsClaimed;
        return state;
    }
}

[ProtoContract]
public sealed class CompanionMission : Extensible
{
    [ProtoMember(1)]
    public Mission? Mission { get; set; }

    [ProtoMember(2)]
    public int CollectedItemCount { get; set; }

    /// <summary>The ids of those that follow, next one first.</summary>
    [ProtoMember(3)]
    public List<string> CompanionMissionQueue { get; set; } = [];
}
