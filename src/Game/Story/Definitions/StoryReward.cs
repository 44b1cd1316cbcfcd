using System.Text.Json.Serialization;

namespace Nimbara.Story;

/// <summary>The rewards of a mission, and the mission that follows.</summary>
public sealed class StoryReward
{
    /// <summary>The next mission, which may be in the next chapter; null at the end of the story.</summary>
    [JsonIgnore]
    public MissionModel? NextMission { get; set; }

    public List<Reward> MissionRewards { get; init; } = [];
}
