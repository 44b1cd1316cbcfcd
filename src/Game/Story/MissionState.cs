namespace Nimbara.Story;

/// <summary>The player's progress in a mission.</summary>
public class MissionState
{
    public string MissionID { get; set; } = "";
    public StoryStateEnum Status { get; set; }
    public bool AreRewardsClaimed { get; set; }

    /// <summary>Whether its intro is still playing. It is saved as new, so that the intro plays again after a restart.</summary>
    public bool IsBeingIntroduced { get; set; }

    public bool IsLocked => Status == StoryStateEnum.LOCKED;
    public bool IsNew => Status == StoryStateEnum.NEW;
    public bool InProgress => Status == StoryStateEnum.IN_PROGRESS;
    public bool IsComplete => Status == StoryStateEnum.COMPLETE;
}
