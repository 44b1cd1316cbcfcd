namespace Nimbara.CreatureWellness;

/// <summary>Healing creatures with the drone.</summary>
public abstract class CreatureWellnessEvents : CatalogueEvent;

/// <summary>A healing flight ended.</summary>
public sealed class CreatureWellnessOnCreatureHealedEvent(float welliesCount, CreatureType creatureType) : CreatureWellnessEvents
{
    public float WelliesCount { get; } = welliesCount;
    public CreatureType CreatureType { get; } = creatureType;
}

/// <summary>A healing flight begins.</summary>
public sealed class CreatureWellnessStartHealingEvent : CreatureWellnessEvents;

/// <summary>There is nothing more to heal, or nothing to heal with.</summary>
public sealed class CreatureWellnessExitHealingEvent(bool isCreatureFullyHealed) : CreatureWellnessEvents
{
    public bool IsCreatureFullyHealed { get; } = isCreatureFullyHealed;
}

/// <summary>Wellies have reached the creature.</summary>
public sealed class CreatureWellnessOnWellyConsumedEvent(int numberOfWelliesConsumed) : CreatureWellnessEvents
{
    public int NumberOfWelliesConsumed { get; } = numberOfWelliesConsumed;
}

public sealed class CreatureWellnessFinishedHealingEvent : CreatureWellnessEvents;

/// <summary>Asks for the finished wellies on the merge board; answered at once.</summary>
public sealed class CreatureWellnessGetWellyItemControllersEvent(Action<List<ItemController>> callback) : CreatureWellnessEvents
{
    public Action<List<ItemController>> Callback { get; } = callback;
}
