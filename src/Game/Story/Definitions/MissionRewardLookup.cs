namespace Nimbara.Story;

/// <summary>The rewards of a mission.</summary>
public sealed record MissionRewardLookup(string MissionId, List<Reward> Rewards);
