namespace Nimbara.Creatures;

/// <summary>The state of the species at the start of a game.</summary>
public sealed class InitialCreatureStateCollection : JsonConfigObject
{
    /// <summary>Players who have completed this sequence are not affected any more.</summary>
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
