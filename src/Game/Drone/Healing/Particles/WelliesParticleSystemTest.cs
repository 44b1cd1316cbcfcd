namespace Nimbara.CreatureWellness;

/// <summary>For developers: each of its operations can hang on a button.</summary>
public sealed class WelliesParticleSystemTest : Component
{
    public void OnReset() => EventManager.TriggerEvent(new ResetWelliesParticleEvent());

    public void OnWellyReceived() => EventManager.TriggerEvent(new WelliesReceivedParticleEvent());

    public void OnWellysCharged() => EventManager.TriggerEvent(new ChargeFullWelliesParticleEvent());

    public void HealCreature() => EventManager.TriggerEvent(new WelliesHealCreatureParticleEvent());
}
