namespace Nimbara.Story;

public sealed record MissionRewardLookup(string MissionId, List<Reward> Rewards);
