namespace Nimbara.State;

/// <summary>Tells the player that the device has begun to refuse the progress.</summary>
public sealed class SaveWarning : Component
{
    private bool isTold;

    protected override void OnUpdate()
    {
        if (StoreService.Instance is not { IsRefused: true })
        {
            isTold = false;
        }
        else if (!isTold && Scenes.Find(SceneNames.Loading) is null)
        {
            isTold = true;
            EventManager.TriggerEvent(new PopupShowEvent(
                title: "Nothing is being saved",
                description: "Your device refuses to keep your progress. Is the disk full? Make some room, and what you do next is saved again."));
        }
    }
}
