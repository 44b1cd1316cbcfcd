namespace Nimbara.Creatures;

/// <summary>How the species stand at the start of a game.</summary>
public sealed class InitialCreatureStateCollection : JsonConfigObject
{
    /// <summary>Once the player is through with this one, the species stay as they are.</summary>
    public TutorialSequenceID TutorialStepCutoff { get; set; } = TutorialSequenceID.CREATURE_UNLOCK_SEQUENCE;

    public List<InitialCreatureStateConfig>? InitialCreatureStates { get; set; }
}

public sealed class InitialCreatureStateConfig
{
    public CreatureType CreatureType { get; set; }

    public bool IsEnabled { get; set; }

    public CreatureVisibilityState VisState { get; set; }

    /// <summary>In percent.</summary>
    public int IsSickChance { get; set; }
}
