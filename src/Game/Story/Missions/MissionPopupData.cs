namespace Nimbara.Story;

/// <summary>What the pop-up of a mission shows.</summary>
public sealed class MissionPopupData
{
    public required MissionModel MissionModel { get; init; }

    public MissionState? MissionState { get; init; }

    /// <summary>How much the player has of what the mission asks for.</summary>
    public int MissionProgression { get; init; }

    /// <summary>Null for a companion mission, like <see cref="Chapter"/>.</summary>
    public StoryState? MissionStoryState { get; init; }

    public ChapterModel? Chapter { get; init; }

    public bool ReadyToComplete { get; init; }

    public bool FirstTimeShowingMission { get; init; }

    /// <summary>Whether the player has just heard what it is about.</summary>
    public bool HasJustBeenIntroduced { get; init; }
}
