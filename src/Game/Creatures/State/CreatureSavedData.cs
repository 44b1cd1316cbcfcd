namespace Nimbara.Creatures;

/// <summary>What the player knows of a species.</summary>
public sealed class CreatureSavedData
{
    public CreatureVisibilityState VisibilityState { get; set; }
    public int ResearchScore { get; set; }

    /// <summary>Local time; the default when it was never discovered.</summary>
    public DateTime DiscoveredTimestamp { get; set; }

    /// <summary>A reveal is under way: the player has earned or paid for the creature, but not met it yet.</summary>
    public bool CreatureRevealing { get; set; }

    public List<string> UnlockedCreatureTraits { get; set; } = [];

    /// <summary>Research levels whose rewards wait in the field guide.</summary>
    public int[]? LevelsToClaim { get; set; }

    public bool IsCreatureEnabled { get; set; }

    /// <summary>The photo that the player chose for it.</summary>
    public string CreatureProfileImageName { get; set; } = "";
}
