namespace Nimbara.AssetManagement;

/// <summary>Switches objects on and off when the player begins to download content.</summary>
public sealed class OnContentDownloadStartedListener : Component
{
    public List<SceneObject> ObjectsToEnable { get; init; } = [];

    public List<SceneObject> ObjectsToDisable { get; init; } = [];

    protected override void OnCreated() => EventManager.SubscribeEventListener<ContentDownloadStartedEvent>(OnDownloadStarted);

    protected override void OnDestroyed() => EventManager.UnsubscribeEventListener<ContentDownloadStartedEvent>(OnDownloadStarted);

    private void OnDownloadStarted(ContentDownloadStartedEvent e)
    {
        ObjectsToEnable.ForEach(static shown => shown.Active = true);
        ObjectsToDisable.ForEach(static hidden => hidden.Active = false);
    }
}
