namespace Nimbara.Creatures.Utils;

/// <summary>Reveals the species that the unlock scene would show.</summary>
public sealed class TestCreatureReveal : Component
{
    public void RevealCreature()
    {
        if (CreatureManager.Instance is { } creatures)
            EventManager.TriggerEvent(new CreatureUnlockEvent(creatures.CreatureToUnlock, "", true));
    }
}
