using System.Text.Json.Serialization;

namespace Nimbara.Story;

/// <summary>What a mission gives, and what it leads to.</summary>
public sealed class StoryReward
{
    /// <summary>The mission that follows, also over the end of the chapter; null at the end of the story.</summary>
    [JsonIgnore]
    public MissionModel? NextMission { get; set; }

    public List<Reward> MissionRewards { get; init; } = [];
}
