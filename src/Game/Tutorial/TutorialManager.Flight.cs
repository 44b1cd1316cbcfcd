using static Nimbara.Tutorial.TutorialStepType;

namespace Nimbara.Tutorial;

// The steps of the drone and of the field guide.
public sealed partial class TutorialManager
{
    /// <summary>Who has brought a flight to its end has learned it, whatever was still to be shown on the way.</summary>
    private void FollowFlights()
    {
        subscriptions.Add<CreatureLevelUpEvent>(_ => EndLesson(TutorialSequenceID.CREATURE_RESEARCH_SEQUENCE, CREATURE_RESEARCH));
        subscriptions.Add<CreatureWellnessOnCreatureHealedEvent>(_ => EndLesson(TutorialSequenceID.WELLNESS_GAME_SEQUENCE, CREATURE_WELLNESS_STARTED));
    }

    private void EndLesson(TutorialSequenceID id, TutorialStepType inFlight)
    {
        if (TutorialModel?.TryFindIndexes(id, inFlight, out var indexes) == true && TutorialController?.TutorialState?.TryGetSequence(id, out var progress) == true
            && !progress.Completed && progress.CurrentStep >= indexes[0])
            EventManager.TriggerEvent(new TutorialCompleteTutorialSequenceEvent(id));
    }

    private void PrepareFlight(TutorialSequenceID sequence, TutorialStep step)
    {
        switch (step.stepType)
        {
            case CREATURE_RESEARCH:
                Listen<StartScanningEvent>();
                FreeBars();
                EventManager.TriggerEvent(new ToggleNonTutorialCreaturesVisibilityEvent(true));
                break;
            case CREATURE_RESEARCH_HIT_TARGET:
                Listen<CreatureScanningTargetHitEvent>();
                break;
            case CREATURE_RESEARCH_MOVED_JOYSTICK:
                Listen<CreatureScanningJoystickMovedEvent>();
                break;
            case CREATURE_LEVEL_UP:
                Watch(new TutorialComponentCreatureLevelUp());
                break;
            case CREATURE_RESEARCH_FINISHED_TARGET:
                Listen<CreatureTargetScannedEvent>();
                break;
            case CREATURE_RESEARCH_REWARD_ANIMATION_COMPLETE:
                Listen<CreatureResearchRewardAnimationCompleteEvent>();
                break;
            case OPEN_FIELD_GUIDE:
                Listen<PopupOpenDexEvent>();
                EventManager.TriggerEvent(new MapFreezeEvent(false));
                break;
            case OPEN_CREATURE_FILE:
                Watch(new TutorialComponentOpenCreatureEntry());
                break;
            case CLAIM_CREATURE_LEVEL_REWARD:
                Listen<PopupShowEvent>();
                break;
            case CLOSE_FIELD_GUIDE:
                Listen<DexClosedEvent>();
                break;
            case CREATURE_WELLNESS_STARTED:
                Listen<CreatureWellnessStartHealingEvent>();
                GameStateManager.Instance?.RewardsState.UnlockUpgrade(UpgradeId.UNLOCK_SICK_CREATURES);
                EventManager.TriggerEvent(new UnlockUpgradeEvent(UpgradeId.UNLOCK_SICK_CREATURES));
                break;
            case CREATURE_WELLNESS_FINISHED:
                EventManager.TriggerEvent(new ToggleNonTutorialCreaturesVisibilityEvent(true));
                break;
        }

        void Watch(TutorialComponent component) => Owner.Add(component).Configure(sequence, step.stepType, autoStart: false);

        void Listen<T>() where T : class, IEvent => Watch(new TutorialComponentEventListener { Arg1 = step.Arg1, Arg2 = step.Arg2 }.On<T>());
    }
}
