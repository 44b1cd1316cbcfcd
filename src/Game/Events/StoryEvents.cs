namespace Drennic.Events;

/// <summary>Asks for one more merge task.</summary>
public sealed class NewMergeTaskEvent : CoreGameEvent;

/// <summary>A merge task now has all its required items on the board.</summary>
public sealed class MergeTaskReadyEvent : CoreGameEvent;

/// <summary>A merge task was claimed.</summary>
public sealed class MergeTaskCompleteEvent(MergeTaskController task) : CoreGameEvent
{
    public MergeTaskController Task { get; } = task;
}

/// <summary>The story manager is ready, with its story definition.</summary>
public sealed class CoreStoryManagerInitializedEvent(StoryModel model) : CoreGameEvent
{
    public StoryModel StoryModel { get; } = model;
}

/// <summary>Asks the story manager to start the story.</summary>
public sealed class CoreStartStoryEvent : CoreGameEvent;

/// <summary>Asks the story controller to start a mission.</summary>
public sealed class CoreStartMissionEvent(string missionID) : CoreGameEvent
{
    public string MissionID { get; } = missionID;
}

/// <summary>Completes a mission; a debug tool may force it.</summary>
public sealed class CoreCompleteMissionEvent(string missionID, bool debug = false) : CoreGameEvent
{
    public string MissionID { get; } = missionID;
    public bool Debug { get; } = debug;
}

/// <summary>A story chapter was completed.</summary>
public sealed class CoreCompleteChapterEvent(string chapterId) : CoreGameEvent
{
    public string ChapterId { get; } = chapterId;
}

/// <summary>A mission became the current mission, with its definition and progress.</summary>
public sealed class CoreMissionStartedEvent(MissionModel missionModel, MissionState missionState) : CoreGameEvent
{
    public MissionModel MissionModel { get; } = missionModel;
    public MissionState MissionState { get; } = missionState;
}

/// <summary>How far the player is with the requirement of the current mission: at 1 it is met.</summary>
public sealed class CoreMissionBalanceEvent(float completionRatio) : CoreGameEvent
{
    public bool HasBalance => CompletionRatio >= 1;
    public float CompletionRatio { get; } = completionRatio;
}

/// <summary>The current mission's requirement is met.</summary>
public sealed class CoreMissionReadyEvent : CoreGameEvent;

/// <summary>Asks to play a cut-scene, after the one that plays already; the callback comes at its end.</summary>
public sealed class CorePlayCutsceneEvent(CutsceneModel cutscene, Action? callback) : CoreGameEvent
{
    public CutsceneModel Cutscene { get; } = cutscene;
    public Action? Callback { get; } = callback;
}

/// <summary>The intro cut-scene of a mission finished.</summary>
public sealed class CoreMissionIntroCompleteEvent(MissionModel missionModel) : CoreGameEvent
{
    public MissionModel MissionModel { get; } = missionModel;
}

/// <summary>The outro cut-scene of a mission finished.</summary>
public sealed class CoreMissionOutroCompletedEvent : CoreGameEvent;

/// <summary>Asks the story manager to open the mission pop-up.</summary>
public sealed class CoreOpenMissionPopupEvent : CoreGameEvent;

/// <summary>The story reached or left the end of its content.</summary>
public sealed class CoreSetEndOfContentReachedEvent(bool isEndOfTheContent) : CoreGameEvent
{
    public bool IsEndOfTheContent { get; set; } = isEndOfTheContent;
}

/// <summary>Asks whether a mission lies before the player's current one; answered at once.</summary>
public sealed class CoreCheckIfCertainMissionPassedEvent(string missionId, Action<bool> callback) : CoreGameEvent
{
    public string MissionId { get; } = missionId;
    public Action<bool> Callback { get; set; } = callback;
}

/// <summary>Asks to take on a companion mission.</summary>
public sealed class AddCompanionMissionEvent(string missionId) : CoreGameEvent
{
    public string MissionId { get; } = missionId;
}

/// <summary>Asks to drop the companion mission and those that wait behind it.</summary>
public sealed class RemoveCompanionMissionEvent : CoreGameEvent;
