using System.Globalization;
using static Nimbara.Tutorial.TutorialStepType;

namespace Nimbara.Tutorial;

// What each type of step needs when it begins. What has to sit on an element stands in TutorialPlaces.
public sealed partial class TutorialManager
{
    /// <summary>An argument that stands for the crystals that it costs to finish the first tether at once.</summary>
    internal const string TetherSkipCost = "tetherSkipCost";

    private void OnStepEnter(TutorialStepEnterEvent e)
    {
        if (TutorialController is not { } controller)
            return;
        var (sequence, step) = (e.SequenceID, e.TutorialStep);
        if (controller.IsLocked(sequence))
        {
            Log.Info($"Blocked sequence {sequence} from entering step {step.stepType} because that sequence is locked");
            return;
        }

        controller.SetLock(sequence, true);
        Prepare(step.stepType);
        if (MakeWatcher(step) is { } watcher)
            Owner.Add(watcher).Configure(sequence, step.stepType, autoStart: false);
        Ask(sequence, step);
    }

    /// <summary>Prepares the game for the step.</summary>
    private static void Prepare(TutorialStepType step)
    {
        switch (step)
        {
            case COLLECT_GIFTS:
                EventManager.TriggerEvent(new CoreChangeGameModeEvent(GameMode.MERGE));
                break;
            case DEPLOY_TETHER:
                if (PlayerMapAvatar.Instance is { } player)
                    EventManager.TriggerEvent(new MoveCameraRigEvent(player.Owner.Position, isAnimated: true, duration: 1));
                EventManager.TriggerEvent(new LockCreatureInfoViewEvent(true));
                EventManager.TriggerEvent(new MapFreezeEvent(false));
                break;
            case SKIP_TETHER or DRONE_OPEN:
                EventManager.TriggerEvent(new LockCreatureInfoViewEvent(true));
                break;
            case CLAIM_TETHER_REWARD:
                EventManager.TriggerEvent(new LockCreatureInfoViewEvent(false));
                break;
            case CREATURE_UNLOCK_DRONE_BUTTON_PRESSED:
                EventManager.TriggerEvent(new LockCreatureInfoViewEvent(true));
                EventManager.TriggerEvent(new MapFreezeEvent(true));
                break;
            case CREATURE_RESEARCH:
                FreeBars();
                EventManager.TriggerEvent(new ToggleNonTutorialCreaturesVisibilityEvent(true));
                // Whoever has opened the field guide before gets no later step that does it.
                EventManager.TriggerEvent(new MapFreezeEvent(false));
                break;
            case OPEN_FIELD_GUIDE:
                EventManager.TriggerEvent(new MapFreezeEvent(false));
                break;
            case CREATURE_WELLNESS_STARTED:
                GameStateManager.Instance?.RewardsState.UnlockUpgrade(UpgradeId.UNLOCK_SICK_CREATURES);
                EventManager.TriggerEvent(new UnlockUpgradeEvent(UpgradeId.UNLOCK_SICK_CREATURES));
                break;
            case CREATURE_WELLNESS_FINISHED:
                EventManager.TriggerEvent(new ToggleNonTutorialCreaturesVisibilityEvent(true));
                break;
        }
    }

    /// <summary>The component that notices when the step is done; null when something else reports it.</summary>
    private static TutorialComponent? MakeWatcher(TutorialStep step) => step.stepType switch
    {
        INTRO => new TutorialComponentStory(),
        COMPLETE_TASK => Until<MergeTaskReadyEvent>(),
        COMPLETE_MISSION => Until<CoreOpenMissionPopupEvent>(),
        SHOP_OPEN => Until<PopupOpenShopEvent>(),
        CLAIM_MISSION_REWARDS => Until<CoreCompleteMissionEvent>(),
        CUTSCENE_COMPLETE => new TutorialComponentCutscene { CutsceneName = step.Arg1 },
        CLAIM_TASK_REWARD => new TutorialComponentClaimTaskReward(),
        MISSION_READY => Until<CoreMissionReadyEvent>(),
        NEXT_MISSION_INTRO_COMPLETE => Until<CoreMissionIntroCompleteEvent>(),
        REWARD_POPUP_CLOSED => Until<PopupRewardPopupClosedEvent>(),
        MISSION_POPUP_CLOSED => Until<PopupMissionPopupClosedEvent>(),
        CHECK_MISSION_COMPLETED => new TutorialComponentCheckIfMissionStarted { MissionId = step.Arg1 },
        END_GAME_REACHED => Until<CoreSetEndOfContentReachedEvent>(),

        MERGE_OPEN => new TutorialComponentGameMode { GameMode = GameMode.MERGE },
        MERGE_ITEMS => new TutorialComponentMergePointer(),
        COLLECT_GIFTS => new TutorialComponentGiftClaim(),
        PRODUCE_ITEMS => new TutorialComponentProduceItems { TargetCount = ToNumber(step.Arg1), SpecifiedProducerID = step.Arg2 },
        PRODUCER_AVAILABLE => new TutorialComponentProducerAvailable(),
        TAP_ANYWHERE => TapAnywhere(step),
        TAP_GENERATOR_REMINDER => new TutorialComponentGeneratorTapReminder(),
        TAP_CHEST => new TutorialComponentTapChest { targetCount = ToNumber(step.Arg1) },
        MERGE_ITEMS_WITH_ID => new TutorialComponentMergeItemsWithId { TargetItemID = step.Arg1 },
        MERGE_BOARD_HAS_SPACE => new TutorialComponentBoardHasSpace { SpaceNeeded = ToNumber(step.Arg1, otherwise: 1) },
        TAP_RESOURCE_ITEM => new TutorialComponentTapOnResourcesItem(),
        ITEM_GIFTED => new TutorialComponentOnItemGifted { TargetItemID = step.Arg1 },
        HAS_AMOUNT_OF_ITEM => new TutorialComponentPlayerHasItem { ItemID = step.Arg1, TargetCount = ToNumber(step.Arg2) },
        COMPLETE_IF_HAS_AMOUNT_OF_ITEM => new TutorialComponentPlayerHasItemCompleteTutorialEarly { ItemID = step.Arg1, TargetCount = ToNumber(step.Arg2) },

        MAP_OPEN => new TutorialComponentGameMode { GameMode = GameMode.MAP },
        SELECT_POI when step.Arg1 == TutorialComponentSelectTether.Kind => new TutorialComponentSelectTether(),
        SELECT_CREATURE => new TutorialCreatureHighlightComponent(),
        CREATURE_UNLOCK_STARTED => Until<CreatureUnlockEvent>(),
        CREATURE_UNLOCK_ENDED => Until<CreatureUnlockEndsEvent>(),
        CREATURE_ENABLED => Until<CreatureEnabledEvent>(),
        UPGRADE_LOCATION => new TutorialComponentUpgrade { ListeningID = UpgradeId.UNLOCK_LOCATIONS },

        DRONE_OPEN => new TutorialComponentGameMode { GameMode = GameMode.DRONE },
        CREATURE_RESEARCH => Until<StartScanningEvent>(),
        CREATURE_RESEARCH_HIT_TARGET => Until<CreatureScanningTargetHitEvent>(),
        CREATURE_RESEARCH_MOVED_JOYSTICK => Until<CreatureScanningJoystickMovedEvent>(),
        CREATURE_RESEARCH_FINISHED_TARGET => Until<CreatureTargetScannedEvent>(),
        CREATURE_RESEARCH_REWARD_ANIMATION_COMPLETE => Until<CreatureResearchRewardAnimationCompleteEvent>(),
        CREATURE_LEVEL_UP => new TutorialComponentCreatureLevelUp(),
        CREATURE_WELLNESS_STARTED => Until<CreatureWellnessStartHealingEvent>(),

        OPEN_FIELD_GUIDE => Until<PopupOpenDexEvent>(),
        OPEN_CREATURE_FILE => new TutorialComponentOpenCreatureEntry(),
        CLAIM_CREATURE_LEVEL_REWARD => Until<PopupShowEvent>(),
        CLOSE_FIELD_GUIDE => Until<DexClosedEvent>(),

        LEADERBOARD_FINISHED_LOADING => Until<LeaderboardFinishedLoadingEvent>(),
        LEADERBOARD_OPEN => Until<OpenLeaderboardEvent>(),
        LEADERBOARD_CUTSCENE_COMPLETE => Until<LeaderboardCutsceneCompleteEvent>(),
        _ => null,
    };

    /// <summary>What the step waits for may have happened already.</summary>
    private static void Ask(TutorialSequenceID sequence, TutorialStep step)
    {
        switch (step.stepType)
        {
            case COMPLETE_TASK:
                EventManager.TriggerEvent(new MergeGridUpdateRequestEvent(true));
                break;
            case MISSION_READY:
                CurrencyManager.Instance?.RefreshCurrency(CurrencyType.COMMON);
                break;
            case CREATURE_UNLOCK_STARTED or SELECT_CREATURE when sequence is TutorialSequenceID.CREATURE_UNLOCK_SEQUENCE && GameStateManager.Instance?.CreaturesState.IsCreatureUnlocked(CreatureType.BUBBLEBACK) == true:
                EventManager.TriggerEvent(new TutorialCompleteTutorialSequenceEvent(sequence));
                break;
            case AWARD_GEMS:
                AwardGems(sequence, step);
                break;
        }
    }

    private static TutorialComponentEventListener Until<T>() where T : class, IEvent => new TutorialComponentEventListener().On<T>();

    private static TutorialComponentEventListener TapAnywhere(TutorialStep step)
    {
        if (!float.TryParse(step.Arg1, NumberStyles.Float, CultureInfo.InvariantCulture, out var delay) && step.Arg1.Length > 0)
            Log.Warning($"Could not parse '{step.Arg1}' as a float. Setting delay to 0");
        var listener = new TutorialComponentEventListener { TapDelay = delay };
        return step.Arg2 == "completeOnGameModeChange" ? listener.On<CoreChangeGameModeEvent>() : listener;
    }

    private static void AwardGems(TutorialSequenceID sequence, TutorialStep step)
    {
        var amount = -1;
        if (step.Arg2 == TetherSkipCost)
            amount = ConfigService.Read<int>(ConfigKey.Tether_TutorialSkipCost);
        else if (int.TryParse(step.Arg1, NumberStyles.Integer, CultureInfo.InvariantCulture, out var written))
            amount = written;
        if (amount < 0)
        {
            Log.Warning($"Invalid amount of gems ({step.Arg1}) given for {step.stepType}:{sequence}");
            return;
        }

        if (amount > 0)
            CurrencyManager.Instance?.AddCurrency(CurrencyType.PREMIUM, amount);
        EventManager.TriggerEvent(new TutorialStepCompleteEvent(sequence, AWARD_GEMS, step.Arg1, step.Arg2));
    }

    private static void OnStepExit(TutorialStepExitEvent e)
    {
        if (e.TutorialStep.stepType is CREATURE_UNLOCK_DRONE_BUTTON_PRESSED or DRONE_OPEN or DEPLOY_TETHER)
            EventManager.TriggerEvent(new LockCreatureInfoViewEvent(false));
        if (e.TutorialStep.stepType is DRONE_OPEN)
            FreeBars();
    }

    private static void FreeBars()
    {
        EventManager.TriggerEvent(new CoreSetTopBarInteractableEvent(true));
        EventManager.TriggerEvent(new CoreSetBottomBarInteractableEvent(true));
    }

    private static int ToNumber(string text, int otherwise = 0)
    {
        if (int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number))
            return number;
        Log.Warning($"Could not parse Arg1 {text} as int. Setting as {otherwise}.");
        return otherwise;
    }
}
