using System.Globalization;
using static Nimbara.Tutorial.TutorialStepType;

namespace Nimbara.Tutorial;

// What each type of step needs when it begins.
public sealed partial class TutorialManager
{
    private const string CompleteOnGameModeChange = "completeOnGameModeChange";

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
        Prepare(sequence, step);
    }

    private void Prepare(TutorialSequenceID sequence, TutorialStep step)
    {
        switch (step.stepType)
        {
            case INTRO:
                Watch(new TutorialComponentStory());
                break;
            case COMPLETE_TASK:
                Listen<MergeTaskReadyEvent>();
                EventManager.TriggerEvent(new MergeGridUpdateRequestEvent(true));
                break;
            case COMPLETE_MISSION:
                Listen<CoreOpenMissionPopupEvent>();
                break;
            case SHOP_OPEN:
                Listen<PopupOpenShopEvent>();
                break;
            case CLAIM_MISSION_REWARDS:
                Listen<CoreCompleteMissionEvent>();
                break;
            case CUTSCENE_COMPLETE:
                Watch(new TutorialComponentCutscene { CutsceneName = step.Arg1 });
                break;
            case CLAIM_TASK_REWARD:
                Watch(new TutorialComponentClaimTaskReward { Arg1 = step.Arg1 });
                break;
            case CLAIM_TETHER_REWARD:
                EventManager.TriggerEvent(new LockCreatureInfoViewEvent(false));
                break;
            case MISSION_READY:
                Listen<CoreMissionReadyEvent>();
                CurrencyManager.Instance?.RefreshCurrency(CurrencyType.COMMON);
                break;
            case NEXT_MISSION_INTRO_COMPLETE:
                Listen<CoreMissionIntroCompleteEvent>();
                break;
            case REWARD_POPUP_CLOSED:
                Listen<PopupRewardPopupClosedEvent>();
                break;
            case MISSION_POPUP_CLOSED:
                Listen<PopupMissionPopupClosedEvent>();
                break;
            case CHECK_MISSION_COMPLETED:
                Watch(new TutorialComponentCheckIfMissionStarted { MissionId = step.Arg1 });
                break;
            case END_GAME_REACHED:
                Listen<CoreSetEndOfContentReachedEvent>();
                break;
            case MERGE_OPEN:
                Watch(new TutorialComponentGameMode { GameMode = GameMode.MERGE });
                break;
            case MERGE_ITEMS:
                Watch(new TutorialComponentMergePointer());
                break;
            case COLLECT_GIFTS:
                EventManager.TriggerEvent(new CoreChangeGameModeEvent(GameMode.MERGE));
                Watch(new TutorialComponentGiftClaim());
                break;
            case PRODUCE_ITEMS:
                Watch(new TutorialComponentProduceItems { TargetCount = ToNumber(step.Arg1), SpecifiedProducerID = step.Arg2 });
                break;
            case PRODUCER_AVAILABLE:
                Watch(new TutorialComponentProducerAvailable());
                break;
            case TAP_ANYWHERE:
                Watch(TapAnywhere(step));
                break;
            case TAP_GENERATOR_REMINDER:
                Watch(new TutorialComponentGeneratorTapReminder { Arg1 = step.Arg1 });
                break;
            case TAP_CHEST:
                Watch(new TutorialComponentTapChest { targetCount = ToNumber(step.Arg1), Arg1 = step.Arg1 });
                break;
            case MERGE_ITEMS_WITH_ID:
                Watch(new TutorialComponentMergeItemsWithId { TargetItemID = step.Arg1, Arg2 = step.Arg2 });
                break;
            case MERGE_BOARD_HAS_SPACE:
                Watch(new TutorialComponentBoardHasSpace { SpaceNeeded = ToNumber(step.Arg1, otherwise: 1) });
                break;
            case MAP_OPEN:
                Watch(new TutorialComponentGameMode { GameMode = GameMode.MAP });
                break;
            case SELECT_POI:
                if (step.Arg1 == TutorialComponentSelectTether.Kind)
                    Watch(new TutorialComponentSelectTether());
                break;
            case DEPLOY_TETHER:
                if (PlayerMapAvatar.Instance is { } player)
                    EventManager.TriggerEvent(new MoveCameraRigEvent(player.Owner.Position, isAnimated: true, duration: 1));
                EventManager.TriggerEvent(new LockCreatureInfoViewEvent(true));
                EventManager.TriggerEvent(new MapFreezeEvent(false));
                break;
            case SKIP_TETHER:
                EventManager.TriggerEvent(new LockCreatureInfoViewEvent(true));
                break;
            case SELECT_CREATURE:
                Watch(new TutorialCreatureHighlightComponent());
                break;
            case CREATURE_UNLOCK_STARTED:
                WaitForFirstCreature(sequence);
                break;
            case CREATURE_UNLOCK_DRONE_BUTTON_PRESSED:
                EventManager.TriggerEvent(new LockCreatureInfoViewEvent(true));
                EventManager.TriggerEvent(new MapFreezeEvent(true));
                break;
            case CREATURE_ENABLED:
                Listen<CreatureEnabledEvent>();
                break;
            case DRONE_OPEN:
                EventManager.TriggerEvent(new LockCreatureInfoViewEvent(true));
                Watch(new TutorialComponentGameMode { GameMode = GameMode.DRONE });
                break;
            case CREATURE_UNLOCK_ENDED:
                Listen<CreatureUnlockEndsEvent>();
                break;
            case AWARD_GEMS:
                AwardGems(sequence, step);
                break;
            case TAP_RESOURCE_ITEM:
                Watch(new TutorialComponentTapOnResourcesItem());
                break;
            case UPGRADE_LOCATION:
                Watch(new TutorialComponentUpgrade { ListeningID = UpgradeId.UNLOCK_LOCATIONS });
                break;
            case LEADERBOARD_FINISHED_LOADING:
                Listen<LeaderboardFinishedLoadingEvent>();
                break;
            case LEADERBOARD_OPEN:
                Listen<OpenLeaderboardEvent>();
                break;
            case LEADERBOARD_CUTSCENE_COMPLETE:
                Listen<LeaderboardCutsceneCompleteEvent>();
                break;
            case ITEM_GIFTED:
                Watch(new TutorialComponentOnItemGifted { TargetItemID = step.Arg1 });
                break;
            case HAS_AMOUNT_OF_ITEM:
                Watch(new TutorialComponentPlayerHasItem { ItemID = step.Arg1, TargetCount = ToNumber(step.Arg2) });
                break;
            case COMPLETE_IF_HAS_AMOUNT_OF_ITEM:
                Watch(new TutorialComponentPlayerHasItemCompleteTutorialEarly { ItemID = step.Arg1, TargetCount = ToNumber(step.Arg2) });
                break;
            default:
                PrepareFlight(sequence, step);
                break;
        }

        void Watch(TutorialComponent component) => Owner.Add(component).Configure(sequence, step.stepType, autoStart: false);

        void Listen<T>() where T : class, IEvent => Watch(new TutorialComponentEventListener { Arg1 = step.Arg1, Arg2 = step.Arg2 }.On<T>());
    }

    private static TutorialComponentEventListener TapAnywhere(TutorialStep step)
    {
        if (!float.TryParse(step.Arg1, NumberStyles.Float, CultureInfo.InvariantCulture, out var delay) && step.Arg1.Length > 0)
            Log.Warning($"Could not parse '{step.Arg1}' as a float. Setting delay to 0");
        var listener = new TutorialComponentEventListener { Arg1 = step.Arg1, Arg2 = step.Arg2, TapDelay = delay };
        return step.Arg2 == CompleteOnGameModeChange ? listener.On<CoreChangeGameModeEvent>() : listener;
    }

    /// <summary>Who knows it already, from before there was a tutorial, is past this lesson.</summary>
    private void WaitForFirstCreature(TutorialSequenceID sequence)
    {
        if (GameStateManager.Instance?.CreaturesState.IsCreatureUnlocked(CreatureType.BUBBLEBACK) == true)
            EventManager.TriggerEvent(new TutorialCompleteTutorialSequenceEvent(sequence));
        else
            Owner.Add(new TutorialComponentEventListener().On<CreatureUnlockEvent>()).Configure(sequence, CREATURE_UNLOCK_STARTED, autoStart: false);
    }

    private static void AwardGems(TutorialSequenceID sequence, TutorialStep step)
    {
        var isSkipCost = step.Arg2 == "tetherSkipCost";
        var amount = isSkipCost ? ConfigService.Read<int>(ConfigKey.Tether_TutorialSkipCost) : ToNumber(step.Arg1, otherwise: -1);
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
        if (e.TutorialStep.stepType is CREATURE_UNLOCK_DRONE_BUTTON_PRESSED or DRONE_OPEN)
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
        if (text.Length > 0 || otherwise == 1)
            Log.Warning($"Could not parse Arg1 {text} as int. Setting as {otherwise}.");
        return otherwise;
    }
}
