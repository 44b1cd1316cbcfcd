namespace Nimbara.State;

/// <summary>Tells the player when their progress can no longer be saved.</summary>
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
                description: "Your device cannot save your progress. Is the disk full? Free up some space, and saving will start again."));
        }
    }
}
