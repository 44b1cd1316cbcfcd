namespace Nimbara;

/// <summary>Forwards its object's life: shown, started, updated, hidden.</summary>
public sealed class LifecycleEventForwarder : Component
{
    public ActionList OnEnabledEvent { get; init; } = [];

    public ActionList OnStartedEvent { get; init; } = [];

    public ActionList OnDisabledEvent { get; init; } = [];

    /// <summary>In every frame.</summary>
    public event Action? OnUpdateEvent;

    protected override void OnEnabled() => OnEnabledEvent.Invoke();

    protected override void OnStarted() => OnStartedEvent.Invoke();

    protected override void OnDisabled() => OnDisabledEvent.Invoke();

    protected override void OnUpdate() => OnUpdateEvent?.Invoke();
}
