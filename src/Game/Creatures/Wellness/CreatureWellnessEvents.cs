namespace Nimbara.CreatureWellness;

/// <summary>Healing creatures with the drone.</summary>
public abstract class CreatureWellnessEvents : CatalogueEvent;

/// <summary>A healing flight ended.</summary>
public sealed class CreatureWellnessOnCreatureHealedEvent(float welliesCount, CreatureType creatureType) : CreatureWellnessEvents
{
    public float WelliesCount { get; } = welliesCount;
    public CreatureType CreatureType { get; } = creatureType;
}
