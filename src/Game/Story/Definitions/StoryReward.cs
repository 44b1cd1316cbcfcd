using System.Text.Json.Serialization;

namespace Nimbara.Story;

/// <summary>What comes of a mission.</summary>
public sealed class StoryReward
{
    /// <summary>The mission that follows, also over the end of the chapter; null at the end of the story.</summary>
    [JsonIgnore]
    public MissionModel? NextMission { get; set; }

    public List<Reward> MissionRewards { get; init; } = [];
}
