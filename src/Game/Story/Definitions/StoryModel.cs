namespace Nimbara.Story;

/// <summary>The chapters of the story, in order.</summary>
public sealed class StoryModel : Model
{
    /// <summary>What the missions give, for players who have passed one and lack something of it.</summary>
    public List<MissionRewardLookup> MissionRewardsReference { get; init; } = [];
}
