namespace Nimbara.Creatures;

/// <summary>What the player knows of a species.</summary>
public sealed class CreatureSavedData
{
    public CreatureVisibilityState VisibilityState { get; set; }
    public int ResearchScore { get; set; }

    /// <summary>On the player's wall clock; the earliest time there is when it was never discovered.</summary>
    public DateTime DiscoveredTimestamp { get; set; }

    /// <summary>Its reveal has begun and not ended.</summary>
    public bool CreatureRevealing { get; set; }

    public List<string> UnlockedCreatureTraits { get; set; } = [];

    /// <summary>Research levels whose rewards wait in the field guide.</summary>
    public int[]? LevelsToClaim { get; set; }

    public bool IsCreatureEnabled { get; set; }

    /// <summary>The photo that the player chose for it.</summary>
    public string CreatureProfileImageName { get; set; } = "";
}
