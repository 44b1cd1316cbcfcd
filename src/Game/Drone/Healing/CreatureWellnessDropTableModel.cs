using System.Diagnostics.CodeAnalysis;

namespace Nimbara.CreatureResearch;

/// <summary>The rewards for healing a creature, by the level of health that it reaches.</summary>
public sealed class CreatureWellnessDropTableModel
{
    public List<CreatureWellnessDropTable> CreatureWellnessDropTable { get; init; } = [];

    /// <summary>An extra reward for filling a level.</summary>
    public List<CreatureWellnessBonusRewardDropTable> CreatureWellnessBonusRewardDropTable { get; init; } = [];

    public bool TryToGetAllDropTablesForSicknessTier(int sicknessTier, [NotNullWhen(true)] out CreatureWellnessDropTable? tables) =>
        (tables = CreatureWellnessDropTable.Find(candidate => candidate.Health == sicknessTier)) is not null;

    public bool TryToGetAllDropTablesForBonusReward(int health, [NotNullWhen(true)] out CreatureWellnessBonusRewardDropTable? tables) =>
        (tables = CreatureWellnessBonusRewardDropTable.Find(candidate => candidate.Health == health)) is not null;
}

public sealed class CreatureWellnessDropTable
{
    public int Health { get; init; }

    /// <summary>Each is rolled once.</summary>
    public List<DropTableModel> DropTables { get; init; } = [];
}

public sealed class CreatureWellnessBonusRewardDropTable
{
    public int Health { get; init; }

    /// <summary>Each is rolled once.</summary>
    public List<DropTableModel> DropTables { get; init; } = [];
}
