namespace Nimbara.Events;

/// <summary>Enables a species that was granted as a reward.</summary>
public sealed class EnableCreatureEvent(CreatureType creatureType, string context = "") : CreatureEvent(creatureType)
{
    public string Context { get; set; } = context;
}

/// <summary>The species became enabled.</summary>
public sealed class CreatureEnabledEvent(CreatureType creatureType) : CreatureEvent(creatureType);

/// <summary>Asks for a creature of the species; the callback gets it in a later frame, or never when it cannot be made.</summary>
public sealed class SpawnCreatureEvent(CreatureType creatureType, Action<CreatureController>? callback)
    : CreatureEvent(creatureType)
{
    public Action<CreatureController>? Callback { get; } = callback;
}

/// <summary>Asks for the map mover of a creature; <see cref="Callback"/> gets it at once.</summary>
public sealed class SpawnCreatureAIEvent(
    CreatureAIModel aiModel,
    int randomSeed,
    Map map,
    ulong s2Cellid,
    Action<CreatureAIController>? callback,
    float radiusModifier = 1) : CreatureEvent(aiModel.CreatureID)
{
    public SpawnCreatureAIEvent(CreatureAIModel aiModel, Map map, Action<CreatureAIController>? callback, float radiusModifier = 1)
        : this(aiModel, 0, map, 0, callback, radiusModifier) { }

    /// <summary>The map cell for which the creature is made, or 0.</summary>
    public ulong S2CellId { get; set; } = s2Cellid;

    public Action<CreatureAIController>? Callback { get; } = callback;
    public Map Map { get; set; } = map;
    public float PathRadiusModifier { get; set; } = radiusModifier;
    public int RandomSeed { get; set; } = randomSeed;
    public CreatureAIModel AIModel { get; set; } = aiModel;
}

/// <summary>Asks to pay premium currency to unlock the species from afar; answered at once with whether it was paid.</summary>
public sealed class CreatureBuyUnlockEvent(CreatureType creatureType, int purchaseAmount, Action<bool>? onTransactionComplete)
    : CreatureEvent(creatureType)
{
    public int PurchaseAmount { get; } = purchaseAmount;
    public Action<bool>? OnTransactionComplete { get; } = onTransactionComplete;
}

/// <summary>The map mover of a freshly revealed creature near the player is ready.</summary>
public sealed class SpawnCreatureAIAfterUnlockEvent(CreatureAIController creatureController) : CreatureEvent
{
    public CreatureAIController CreatureController { get; set; } = creatureController;
}

/// <summary>Asks for a creature on a path around the player. One that is already there is taken, without a callback, unless several are allowed.</summary>
public sealed class SpawnCreatureInPlayerRadiusEvent(
    CreatureType creatureType,
    float startingPathPercentComplete = 0,
    float pathRadiusModifier = 1,
    bool allowMultiple = false,
    Action<CreatureController>? spawnCallback = null) : CreatureEvent(creatureType)
{
    public float StartingPathPercentComplete { get; set; } = startingPathPercentComplete;
    public bool AllowMultiple { get; set; } = allowMultiple;
    public float PathRadiusModifier { get; set; } = pathRadiusModifier;
    public Action<CreatureController>? SpawnCallback { get; set; } = spawnCallback;
}

/// <summary>Switches the highlight on for that creature.</summary>
public sealed class ActivateCreatureHighlightEvent(CreatureView creatureView) : CreatureEvent
{
    public CreatureView CreatureView { get; set; } = creatureView;
}

/// <summary>Switches the creature highlight off.</summary>
public sealed class DeactivateCreatureHighlightEvent : CreatureEvent;

/// <summary>Sets the visibility state of the species' creatures.</summary>
public sealed class SetCreatureVisibilityStateEvent(CreatureType creatureType, CreatureVisibilityState visibilityState)
    : CreatureEvent(creatureType)
{
    public CreatureVisibilityState CreatureVisibilityState { get; set; } = visibilityState;
}

/// <summary>Unlocks the species, with its reveal or without.</summary>
public sealed class CreatureUnlockEvent(CreatureType creatureType, string context = "", bool showCreatureReveal = true)
    : CreatureEvent(creatureType)
{
    public bool ShowCreatureReveal { get; } = showCreatureReveal;
    public string Context { get; set; } = context;
}

/// <summary>Asks to play the unlock scene of the species.</summary>
public sealed class ShowCreatureUnlockSceneEvent(CreatureType creatureType) : CreatureEvent(creatureType);

/// <summary>The unlock scene of the species ended.</summary>
public sealed class CreatureUnlockEndsEvent(CreatureType creatureType) : CreatureEvent(creatureType);

/// <summary>A creature on the map was selected.</summary>
public sealed class MapCreatureSelectedEvent(CreatureController creature, bool forceSelection = false) : CreatureEvent(creature.CreatureType)
{
    public CreatureController Creature { get; set; } = creature;

    /// <summary>Selects it even before the player may select creatures, and then keeps it selected.</summary>
    public bool ForceSelection { get; set; } = forceSelection;
}

/// <summary>The selected creature was deselected.</summary>
public sealed class MapCreatureDeselectedEvent(CreatureController? creature = null) : CreatureEvent
{
    public CreatureController? Creature { get; set; } = creature;
}

/// <summary>The map follows the player again after a creature was deselected.</summary>
public sealed class MapPlayerFollowAfterCreatureDeselectedEvent(CreatureController? creature = null) : CreatureEvent
{
    public CreatureController? Creature { get; set; } = creature;
}

/// <summary>Asks the field guide to open the entry of a species.</summary>
public sealed class MapCreatureInfoActionEvent(CreatureType creatureType) : CreatureEvent(creatureType)
{
    public MapCreatureInfoActionEvent(CreatureController creature) : this(creature.CreatureType) { }
}

/// <summary>Unlocks a creature trait.</summary>
public sealed class CreatureTraitUnlockEvent(string creatureTraitId) : CreatureEvent
{
    public string CreatureTraitId { get; } = creatureTraitId;
}

/// <summary>A species reached a research level; raised once for each level gained.</summary>
public sealed class CreatureLevelUpEvent : CreatureEvent
{
    public CreatureLevelUpEvent(CreatureType creatureType, int level) : base(creatureType) => Level = level;

    public CreatureLevelUpEvent(CreatureController creature, int researchScore)
    {
        Creature = creature;
        ResearchScore = researchScore;
    }

    public int Level { get; set; }
    public CreatureController? Creature { get; set; }
    public int ResearchScore { get; set; }
}

/// <summary>Asks for the nearest unlocked creature on the map; answered at once.</summary>
public sealed class CreatureFindClosestCreatureEvent(Action<CreatureController?> callback) : CreatureEvent
{
    public Action<CreatureController?> Callback { get; set; } = callback;
}

/// <summary>The creature manager finished spawning the creatures of the map.</summary>
public sealed class CreaturesFinishedSpawningEvent : CreatureEvent;

/// <summary>Shows or hides every creature that is not a tutorial creature.</summary>
public sealed class ToggleNonTutorialCreaturesVisibilityEvent(bool showCreature) : CreatureEvent
{
    public bool ShowCreature { get; set; } = showCreature;
}

/// <summary>Holds or releases the flock around the selected creature.</summary>
public sealed class StabilizeCreatureFlockBehaviourEvent(bool stabilizeCreature, CreatureView selectedCreature) : CreatureEvent
{
    public CreatureView SelectedCreature { get; set; } = selectedCreature;
    public bool StabilizeCreature { get; set; } = stabilizeCreature;
}
