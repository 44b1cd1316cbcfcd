namespace Nimbara.CreatureResearch;

/// <summary>The tuning of the research game. Times are seconds.</summary>
public sealed class CreatureResearchConfig : JsonConfigObject
{
    public int DroneBatteryLife { get; set; } = 60;

    /// <summary>In percent.</summary>
    public int DroneLowBatteryLevel { get; set; } = 10;
    public int ResearchScorePerTarget { get; set; } = 2;
    public int ResearchTargetsCountForTutorial { get; set; } = 3;
    public int DroneResearchCooldownPeriod { get; set; } = 120;
    public int ResearchLevelUpScoreForTutorial { get; set; } = 10;

    /// <summary>The price of skipping the cool-down, by research level.</summary>
    public List<int> ResearchCooldownCost { get; set; } = [];
    public int DefaultResearchCooldownCost { get; set; } = 10;

    public int GetResearchCoolDownCost(int researchLevel) => ResearchCooldownCost.Count > 0
        ? ResearchCooldownCost[Math.Min(researchLevel, ResearchCooldownCost.Count - 1)]
        : DefaultResearchCooldownCost;
}
