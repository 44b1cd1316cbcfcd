using System.Globalization;

namespace Nimbara.CreatureResearch;

// The flight under way.
public sealed partial class CreatureScanningManager
{
    public const string CREATURE_SCANNING_POPUP_TITLE = "Creature Scanning";
    public const string CREATURE_SCANNING_POPUP_BODY = "Photoelectric camera is not calibrated to scan this anomaly";

    private CreatureScanningController? creatureScanningController;
    private CreatureResearchController? creatureResearchController;
    private CreatureWellnessController? creatureWellnessController;

    public void StartCreatureScanningActivity()
    {
        if (selectedCreature is not { } creature || creatureScanningController is not null)
            return;
        if (creature.VisibilityState is not CreatureVisibilityState.UNLOCKED)
        {
            EventManager.TriggerEvent(new PopupShowEvent(
                title: CREATURE_SCANNING_POPUP_TITLE, description: CREATURE_SCANNING_POPUP_BODY, buttonText: "Okay"));
            return;
        }

        if (!CreatureScanningModel.TryGetResearchTarget(creature.CreatureType, out _))
        {
            Log.Error($"Missing Target Collection for Creature Type {creature.CreatureType}");
            return;
        }

        Log.Info($"{LogTag}Start creature scanning");
        Console.Logo.Active = true;
        EventManager.TriggerEvent(new StartScanningEvent());
        creatureScanningController = new CreatureScanningController { Overlay = Overlay };
        creatureScanningController.Initialize(CreatureScanningModel);
        creatureScanningController.Configure(creature, CreatureScanningView, creatureScanningState,
            isInTutorial: Lessons.Learns(TutorialSequenceID.CREATURE_RESEARCH_SEQUENCE) || Lessons.Learns(TutorialSequenceID.WELLNESS_GAME_SEQUENCE));
        CreatureScanningView.StartScanning();
        if (creatureScanningState is CreatureScanningState.WELLNESS)
            StartHealing(creature);
        else
            StartResearch(creature);
    }

    private void StartHealing(CreatureController creature)
    {
        Console.StartHealingButton.Active = false;
        creatureWellnessController = new CreatureWellnessController();
        creatureWellnessController.Initialize(CreatureWellnessModel);
        creatureWellnessController.Configure(creature, CreatureWellnessView, Console.Health.View, false);
        EventManager.TriggerEvent(new MapFreezeEvent(false));
        TrackWellness(creature, AnalyticsService.Current.TrackActivateCreatureWellness);
    }

    private void StartResearch(CreatureController creature)
    {
        Log.Info($"{LogTag}Start creature research");
        Console.StartResearchButton.Active = false;
        creatureResearchController = new CreatureResearchController();
        creatureResearchController.Initialize(CreatureResearchModel);
        creatureResearchController.Configure(creature.View, CreatureResearchView, Lessons.Learns(TutorialSequenceID.CREATURE_RESEARCH_SEQUENCE));
    }

    private void ExitScanning(CreatureScanningState state)
    {
        Log.Info($"{LogTag}Exit creature Scanning");
        ResetPanel();
        SaveCurrentResearchDateTime();
        var healed = state is CreatureScanningState.WELLNESS ? selectedCreature : null;
        EndControllers();
        EventManager.TriggerEvent(new CoreChangeGameModeEvent(GameMode.MAP));
        if (healed is not null)
            TrackWellness(healed, AnalyticsService.Current.TrackCompleteCreatureWellness);
    }

    private void EndControllers()
    {
        creatureScanningController?.Destroy();
        creatureWellnessController?.Destroy();
        creatureResearchController?.Destroy();
        (creatureScanningController, creatureWellnessController, creatureResearchController) = (null, null, null);
    }

    /// <summary>Cleans up after a flight that was broken off. Nothing was finished, so there are no rewards.</summary>
    private void Abandon()
    {
        if (creatureScanningController is null)
            return;
        EndControllers();
        CreatureScanningView.SetScanningCompleteUI();
        CreatureResearchView.Owner.Active = CreatureWellnessView.Owner.Active = false;
        EventManager.TriggerEvent(new DroneSetControllableEvent(true));
        EventManager.TriggerEvent(new CoreSetTopBarInteractableEvent(true));
        EventManager.TriggerEvent(new CoreSetBottomBarVisibleEvent(true));
        EventManager.TriggerEvent(new CoreToggleButtonEvent(ButtonType.MAPMODE, true));
    }

    private static void TrackWellness(CreatureController creature, Action<bool, string, string, int, int, int> track) => track(
        creature.IsCreatureInRadius, creature.CreatureGUID.S2CellID.ToString(CultureInfo.InvariantCulture), creature.CreatureType.ToString(),
        creature.CreatureLevel, creature.CreatureHealth.Health, creature.CreatureHealth.NumberOfWelliesCreatureHas);
}
