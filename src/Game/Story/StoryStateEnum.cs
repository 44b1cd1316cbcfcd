namespace Nimbara.Story;

/// <summary>How far a mission is.</summary>
public enum StoryStateEnum
{
    LOCKED = 0,
    NEW = 1,
    IN_PROGRESS = 2,
    COMPLETE = 3,
}
