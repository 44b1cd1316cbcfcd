namespace Nimbara.Story;

public enum MissionType
{
    STORY = 0,

    /// <summary>Asks for items of the merge board.</summary>
    COMPANION = 1,
}
