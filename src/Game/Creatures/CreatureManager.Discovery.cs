using System.Collections;

namespace Nimbara.Creatures;

// What the player discovers about the species.
public sealed partial class CreatureManager
{
    private string contextForCreatureUnlock = "";

    /// <summary>Sends a creature to the player, who has earned it.</summary>
    public void SpawnRewardedCreature(CreatureType creatureType) =>
        EventManager.TriggerEvent(new SpawnCreatureInPlayerRadiusEvent(creatureType, spawnCallback: ConfigureRewardedCreatureController));

    /// <summary>Takes the player to the map, with nothing to do but to meet the creature that has come.</summary>
    public void ConfigureRewardedCreatureController(CreatureController creature)
    {
        creature.VisibilityState = CreatureVisibilityState.DISCOVERED;
        creature.View.IsCreatureInstanceUnlockable = true;
        EventManager.TriggerEvent(new CoreChangeGameModeEvent(GameMode.MAP));
        EventManager.TriggerEvent(new MapFreezeEvent(true));
        EventManager.TriggerEvent(new ToggleNonTutorialCreaturesVisibilityEvent(false));
        EventManager.TriggerEvent(new CoreSetBottomBarVisibleEvent(false));
        EventManager.SubscribeOnce<CreatureUnlockEndsEvent>(_ =>
            AnalyticsService.Current.TrackUnlockCreature($"{creature.CreatureType}", $"{creature.Model.Size}", contextForCreatureUnlock));
    }

    private void SubscribeToDiscovery()
    {
        subscriptions.Add<EnableCreatureEvent>(e =>
        {
            // Never takes back what the player knows.
            if (State?.GetCreatureVisibilityState(e.CreatureType) is CreatureVisibilityState.HIDDEN)
                State.SetCreatureUnlockStatus(e.CreatureType, CreatureVisibilityState.DISCOVERED);
        });
        subscriptions.Add<SetCreatureVisibilityStateEvent>(e => State?.SetCreatureUnlockStatus(e.CreatureType, e.CreatureVisibilityState));
        subscriptions.Add<ShowCreatureUnlockSceneEvent>(OnShowCreatureUnlockScene);
        subscriptions.Add<CreatureUnlockEvent>(OnCreatureUnlock);
        subscriptions.Add<CreatureUnlockEndsEvent>(OnCreatureUnlockEnds);
        subscriptions.Add<CreatureTraitUnlockEvent>(OnCreatureTraitUnlock);
    }

    /// <summary>Brings a creature back that the player had earned, but not met, when the game was closed.</summary>
    private static void ResumeReveal()
    {
        foreach (var (species, data) in State?.Creatures ?? [])
        {
            if (!data.CreatureRevealing)
                continue;
            EventManager.TriggerEvent(new CreatureUnlockEvent(species));
            return;
        }
    }

    private void OnCreatureUnlock(CreatureUnlockEvent e)
    {
        if (State is not { } state)
            return;
        if (!GameParameters.Current.ShowCreatureReveal || !e.ShowCreatureReveal)
        {
            state.SetCreatureUnlockStatus(e.CreatureType, CreatureVisibilityState.UNLOCKED);
            return;
        }

        state.SetCreatureRevealing(e.CreatureType, true);
        state.SetCreatureUnlockStatus(e.CreatureType, CreatureVisibilityState.DISCOVERED);
        contextForCreatureUnlock = e.Context;
        Run(SpawnAtEndOfFrame(e.CreatureType));
    }

    private IEnumerator SpawnAtEndOfFrame(CreatureType creatureType)
    {
        yield return Wait.EndOfFrame;
        // At once, because the creature needs a moment to come, and the board would still invite the player.
        EventManager.TriggerEvent(new CoreChangeGameModeEvent(GameMode.MAP));
        SpawnRewardedCreature(creatureType);
    }

    private void OnShowCreatureUnlockScene(ShowCreatureUnlockSceneEvent e)
    {
        if (IsUnlocking)
            return;
        CreatureUIinfoContainer?.Active = false;
        (IsUnlocking, CreatureToUnlock) = (true, e.CreatureType);
        _ = Scenes.Load(UnlockScene);
    }

    private void OnCreatureUnlockEnds(CreatureUnlockEndsEvent e)
    {
        IsUnlocking = false;
        State?.SetCreatureRevealing(e.CreatureType, false);
        State?.SetCreatureUnlockStatus(e.CreatureType, CreatureVisibilityState.UNLOCKED);
        CreatureUIinfoContainer?.Active = true;
        EventManager.TriggerEvent(new AnimateOrbitZoomEvent(AnimateOrbitZoomEvent.Usual, 0.5f, lockZoom: false));
        EventManager.TriggerEvent(new ToggleNonTutorialCreaturesVisibilityEvent(true));
        EventManager.TriggerEvent(new MapFreezeEvent(false));
        EventManager.TriggerEvent(new LockCreatureInfoViewEvent(false));
        EventManager.SubscribeOnce<CoreChangeGameModeEvent>(static change =>
        {
            if (change.GameMode is GameMode.MERGE)
                EventManager.TriggerEvent(new LockCreatureInfoViewEvent(false));
        });
    }

    private void OnCreatureTraitUnlock(CreatureTraitUnlockEvent e)
    {
        if (Creatures.SelectMany(static creature => creature.Traits).FirstOrDefault(trait => trait.TraitID == e.CreatureTraitId) is not { } trait)
        {
            Log.Warning($"{LogTag} Unable to find and unlock trait [{e.CreatureTraitId}]");
            return;
        }

        if (State is not { } state || !state.UnlockCreatureTrait(trait.CreatureType, trait.TraitID))
            return;
        Log.Info($"{LogTag} Unlocked trait [{trait.TraitID}]");
        _ = state.Save();
    }
}
