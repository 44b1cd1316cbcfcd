using System.Diagnostics.CodeAnalysis;

namespace Nimbara.Rewards;

/// <summary>What each research level of a creature gives.</summary>
public sealed class CreatureResearchRewardModel
{
    public IReadOnlyList<CreatureResearchReward> creatureResearchReward { get; init; } = [];

    public bool TryGetLevelReward(int level, CreatureType creatureType, [NotNullWhen(true)] out CreatureResearchReward? reward)
    {
        reward = creatureResearchReward.FirstOrDefault(candidate => candidate.researchLevel == level && candidate.creatureType == creatureType);
        return reward is not null;
    }
}

public sealed class CreatureResearchReward
{
    public int researchLevel { get; init; }

    public CreatureType creatureType { get; init; }

    public List<Reward> rewards { get; init; } = [];
}
