namespace Nimbara.Creatures.Utils;

/// <summary>Sends a pulse from its position.</summary>
public sealed class CreatureResearchPulseEffectTester : Component
{
    public void SetPulse() => EventManager.TriggerEvent(new CreatureScanningPulseEffectEvent(Owner.Position));
}
