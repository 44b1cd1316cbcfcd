namespace Nimbara.Story;

/// <summary>The companion mission. There is none while its id is empty.</summary>
public sealed class CompanionMissionState : MissionState
{
    /// <summary>Items handed in so far.</summary>
    public int CollectedItemCount { get; set; }

    /// <summary>The ids of those that follow.</summary>
    public Queue<string> CompanionMissionQueue { get; set; } = [];
}
