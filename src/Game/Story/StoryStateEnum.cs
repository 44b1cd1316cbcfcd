namespace Nimbara.Story;

/// <summary>The progress of a mission.</summary>
public enum StoryStateEnum
{
    LOCKED = 0,
    NEW = 1,
    IN_PROGRESS = 2,
    COMPLETE = 3,
}
