using System.Diagnostics.CodeAnalysis;

namespace Nimbara.CreatureResearch;

/// <summary>The content of research flights.</summary>
public sealed class CreatureResearchModel : Model
{
    public CreatureModelCollection CreaturesModel => CreatureManager.Instance!.CreatureCollection;

    public required CreatureResearchRewardModel LevelRewards { get; init; }

    public required CreatureResearchDropTableModel CreatureResearchDropTables { get; init; }

    /// <summary>For species without tables of their own: one item from each list.</summary>
    public List<WeightedList<ItemOdds>> OddsTable { get; init; } = [];

    /// <exception cref="DefinitionException">A file is missing, or something in it is wrong.</exception>
    public static CreatureResearchModel Load() => new()
    {
        LevelRewards = Definitions.Read<CreatureResearchRewardModel>("research/level-rewards"),
        CreatureResearchDropTables = Definitions.Read<CreatureResearchDropTableModel>("research/drops", DropTableCatalogue.Reference()),
        OddsTable = Definitions.Read<List<WeightedList<ItemOdds>>>("research/drops-for-others"),
    };

    public bool TryGetCreatureLevels(CreatureType creature, [NotNullWhen(true)] out CreatureLevels? levels)
    {
        levels = CreaturesModel.TryGetCreature(creature, out var model) ? model.CreatureLevels : null;
        if (levels is null)
            Log.Error($"Missing Creature Level for CreatureType '{creature}'");
        return levels is not null;
    }
}
