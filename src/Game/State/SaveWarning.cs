namespace Nimbara.State;

/// <summary>Tells the player that the device does not keep the progress.</summary>
public sealed class SaveWarning : Component
{
    private StoreService? store;

    protected override void OnCreated()
    {
        store = StoreService.Instance;
        store?.SavingFailed += Tell;
    }

    protected override void OnDestroyed() => store?.SavingFailed -= Tell;

    private static void Tell() => EventManager.TriggerEvent(new PopupShowEvent(
        title: "Nothing is being saved",
        description: "Your device refuses to keep your progress. Is the disk full? Make some room, and what you do next is saved again."));
}
