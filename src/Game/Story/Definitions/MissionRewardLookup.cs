namespace Nimbara.Story;

/// <summary>What a mission gives.</summary>
public sealed record MissionRewardLookup(string MissionId, List<Reward> Rewards);
