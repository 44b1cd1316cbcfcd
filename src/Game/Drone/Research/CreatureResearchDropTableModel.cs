using System.Diagnostics.CodeAnalysis;

namespace Nimbara.CreatureResearch;

/// <summary>The rewards of a research flight that does not reach the next level.</summary>
public sealed class CreatureResearchDropTableModel
{
    public List<CreatureResearchDropTable> CreatureResearchDropTable { get; init; } = [];

    public bool TryGetDropTables(CreatureType creature, [NotNullWhen(true)] out CreatureResearchDropTable? tables) =>
        (tables = CreatureResearchDropTable.Find(candidate => candidate.creatureType == creature)) is not null;
}

public sealed class CreatureResearchDropTable
{
    public CreatureType creatureType { get; init; }

    /// <summary>Each is rolled once.</summary>
    public List<DropTableModel> DropTable { get; init; } = [];
}
