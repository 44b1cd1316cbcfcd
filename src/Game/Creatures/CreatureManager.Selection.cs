namespace Nimbara.Creatures;

// The creature that the player looks at on the map.
public sealed partial class CreatureManager
{
    private void SubscribeToSelection()
    {
        subscriptions.Add<MapCreatureSelectedEvent>(e =>
        {
            if (e.Creature.VisibilityState is not CreatureVisibilityState.HIDDEN)
                CurrentSelectedCreature = e.Creature;
        });
        subscriptions.Add<MapCreatureDeselectedEvent>(e =>
        {
            // The next creature may be selected before the last one's event arrives.
            if (e.Creature is null || e.Creature == CurrentSelectedCreature)
                CurrentSelectedCreature = null;
        });
        subscriptions.Add<CoreChangeGameModeEvent>(e =>
        {
            if (e.GameMode is not GameMode.MERGE)
                return;
            EventManager.TriggerEvent(new MapCreatureDeselectedEvent());
            if (PlayerMapAvatar.Instance is { } player)
                EventManager.TriggerEvent(new MoveCameraRigEvent(player.Owner.Position, isAnimated: false, duration: 0.2f));
        });
    }
}
