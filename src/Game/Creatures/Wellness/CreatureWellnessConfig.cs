using System.Text.Json.Serialization;

namespace Nimbara.CreatureWellness;

/// <summary>How sick creatures are healed, and what it costs.</summary>
public sealed class CreatureWellnessConfig : JsonConfigObject
{
    public CreatureHealthConfig CreatureHealthConfig { get; set; } = new();

    public Reward RewardForScanningEachNode { get; set; } = new(RewardType.MERGE_ITEM, 2, "energy");

    /// <summary>The price of one scanned target, and the least balance with which healing goes on.</summary>
    public int WelliesSpentPerTargetScan { get; set; } = 5;

    /// <summary>From the first to the one that cures.</summary>
    [JsonIgnore]
    public IReadOnlyList<HealthLevelConfig> Levels => CreatureHealthConfig.HealthConfig ?? [];

    public HealthLevelConfig? GetHealthConfigForLevel(int level) => Levels.FirstOrDefault(candidate => candidate.Level == level);
}
