namespace Nimbara.SecondaryObjective;

public enum SecondaryObjectiveType
{
    NULL = 0,

    /// <summary>Merge items of a tree.</summary>
    MERGE = 1,

    /// <summary>Research a creature.</summary>
    SCAN = 2,

    /// <summary>Reveal a creature that was seen as an anomaly.</summary>
    DISCOVER = 3,
    HEAL = 4,
}

/// <summary>A side objective: a small wish of somebody in the office.</summary>
public sealed class SecondaryObjectiveModel : Model
{
    public string ObjectiveID { get; init; } = "";

    /// <summary>The objective that follows; empty for the last one.</summary>
    public string NextObjectiveID { get; init; } = "";

    public SecondaryObjectiveType ObjectiveType { get; init; }

    public CharacterModel? ObjectiveGiver { get; init; }

    public string ObjectiveDescription { get; init; } = "";

    /// <summary>A merge tree or a species; empty for any creature.</summary>
    public string RequirementString { get; init; } = "";

    public int RequirementAmount { get; init; }

    public List<Reward> Rewards { get; init; } = [];

    /// <summary>Whether the player can do it now.</summary>
    public bool IsValid() => ObjectiveType switch
    {
        SecondaryObjectiveType.MERGE => IsProducedOnBoard(RequirementString),
        SecondaryObjectiveType.SCAN => Knows(CreatureVisibilityState.UNLOCKED),
        SecondaryObjectiveType.DISCOVER => RequirementString.Length == 0
            ? Enum.GetValues<CreatureType>().Any(static creature => Knows(creature, CreatureVisibilityState.DISCOVERED))
            : Knows(CreatureVisibilityState.DISCOVERED),
        SecondaryObjectiveType.HEAL => CreaturesFallSick && (RequirementString.Length == 0 || Knows(CreatureVisibilityState.UNLOCKED)),
        _ => true,
    };

    /// <summary>Reads the stored upgrades, because a game without upgrades has no sick creatures, either.</summary>
    private static bool CreaturesFallSick =>
        GameStateManager.Instance?.RewardsState.Upgrades.GetValueOrDefault(UpgradeId.UNLOCK_SICK_CREATURES) ?? false;

    private bool Knows(CreatureVisibilityState state) => Enum.TryParse<CreatureType>(RequirementString, out var creature) && Knows(creature, state);

    private static bool Knows(CreatureType creature, CreatureVisibilityState state) =>
        GameStateManager.Instance?.CreaturesState.Creatures.GetValueOrDefault(creature) is { IsCreatureEnabled: true } known && known.VisibilityState == state;

    private static bool IsProducedOnBoard(string tree)
    {
        var isProduced = false;
        EventManager.TriggerEvent(new MergeGridInfoRequestEvent(grid => isProduced = grid.Tiles.Cast<TileController>().Any(tile =>
            tile.Item.Model is { IsGenerator: true, GeneratorDropTable: { } table } && table.OddsTable.GetList().Any(odds => odds.MergeTreeID == tree))));
        return isProduced;
    }
}
