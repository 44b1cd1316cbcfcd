namespace Nimbara;

/// <summary>Runs actions when the game is ready.</summary>
public sealed class CoreInitializedListener : Component
{
    public ActionList OnInitialized { get; } = [];

    protected override void OnCreated() => EventManager.SubscribeEventListener<CoreInitializedEvent>(OnCoreInitialized);

    protected override void OnDestroyed() => EventManager.UnsubscribeEventListener<CoreInitializedEvent>(OnCoreInitialized);

    private void OnCoreInitialized(CoreInitializedEvent e) => OnInitialized.Invoke();
}
