namespace Nimbara.AR;

/// <summary>Hides the top bar, to leave more room for the sky.</summary>
public sealed class WithoutTopBar : Component
{
    protected override void OnEnabled() => EventManager.TriggerEvent(new CoreSetTopBarVisibleEvent(false));

    protected override void OnDisabled() => EventManager.TriggerEvent(new CoreSetTopBarVisibleEvent(true));
}
