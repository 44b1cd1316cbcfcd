namespace Nimbara.AR;

/// <summary>What the player owns does not matter here: the sky is the picture.</summary>
public sealed class WithoutTopBar : Component
{
    protected override void OnEnabled() => EventManager.TriggerEvent(new CoreSetTopBarVisibleEvent(false));

    protected override void OnDisabled() => EventManager.TriggerEvent(new CoreSetTopBarVisibleEvent(true));
}
