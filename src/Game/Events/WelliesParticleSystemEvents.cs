namespace Nimbara.CreatureWellness;

/// <summary>The wellies that whirl round a creature.</summary>
public abstract class WelliesParticleSystemEvents : CatalogueEvent;

public sealed class BeginWelliesParticleEmissionEvent : WelliesParticleSystemEvents;

public sealed class EndWelliesParticleEmissionEvent : WelliesParticleSystemEvents;

public sealed class ResetWelliesParticleEvent : WelliesParticleSystemEvents;

/// <summary>One more has come: they whirl faster.</summary>
public sealed class WelliesReceivedParticleEvent : WelliesParticleSystemEvents;

public sealed class ChargeFullWelliesParticleEvent : WelliesParticleSystemEvents;

/// <summary>They fly off, and the creature is well.</summary>
public sealed class WelliesHealCreatureParticleEvent : WelliesParticleSystemEvents;
