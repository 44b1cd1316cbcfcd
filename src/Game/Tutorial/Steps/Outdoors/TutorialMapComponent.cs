namespace Nimbara.Tutorial;

/// <summary>A step on the map. It begins when the player is there.</summary>
public abstract class TutorialMapComponent : TutorialComponent
{
    private readonly Subscriptions visits = new();
    private bool isOnMap;

    protected override bool CanBegin => isOnMap;

    protected override void OnCreated()
    {
        isOnMap = Scenes.Get<GameModeManager>()?.CurrentGameMode is GameMode.MAP;
        base.OnCreated();
        visits.Add<CoreChangeGameModeEvent>(e =>
        {
            isOnMap = e.GameMode is GameMode.MAP;
            BeginIfEntered();
            if (isOnMap)
                return;
            Suspend();
            EventManager.TriggerEvent(new MapFreezeEvent(false));
        });
    }

    protected override void OnDestroyed()
    {
        visits.End();
        base.OnDestroyed();
    }

    protected static void FreeBars(bool areFree)
    {
        EventManager.TriggerEvent(new CoreSetTopBarInteractableEvent(areFree));
        EventManager.TriggerEvent(new CoreSetBottomBarInteractableEvent(areFree));
    }
}
