namespace Nimbara.Story;

// The pop-up of the current mission.
public sealed partial class StoryController
{
    public const string GO = "Go";
    public const string LETS_GO = "Go Merge!";
    public const string COMPLETE = "Complete";

    /// <summary>Whether the current mission is the tutorial's first one, which opens no pop-up but acts as if it had.</summary>
    private bool isFirstMission;

    /// <param name="firstTimeShowingMission">Whether the mission has just been introduced.</param>
    public void OpenMissionPopup(bool firstTimeShowingMission)
    {
        if (currentChapterModel is not { } chapter || GetCurrentMissionModel() is not { } mission)
        {
            Log.Warning($"{LOG_TAG} Could not find mission, unable to open mission popup.");
            return;
        }

        if (!StoryState.TryFindMission(mission.MissionID, out var entry))
            Log.Warning($"Could not find state for mission with id {mission.MissionID}");
        if (entry is { IsBeingIntroduced: true } || (waiting is not null && entry is { IsComplete: true }))
        {
            // A player who opens the mission hears at once what there is to say about it.
            waiting?.Stop();
            waiting = null;
            PlayNextCutscene();
            return;
        }

        var isComplete = entry is { IsComplete: true };
        var hasToWait = ShouldWaitForCreatureUnlockComplete(mission);
        var hasJustBeenIntroduced = firstTimeShowingMission && mission.IntroCutscene is not null;
        // As long as a mission owes its giant, it is shown as new: closing it sends the giant, also after a restart.
        firstTimeShowingMission |= hasToWait && entry is { AreRewardsClaimed: false };
        var ableToComplete = !isComplete && !hasToWait && CurrencyManager.Instance?.CanPurchase(mission.Requirement) == true;
        var successAction = GetMissionPopupSuccessAction(mission, entry, firstTimeShowingMission, ableToComplete, hasToWait);
        if (isFirstMission)
        {
            successAction?.Invoke();
            return;
        }

        var isFree = mission is { OutroCutscene: null, Requirement.Value: 0 };
        var hasNothingToCollect = entry is null or { AreRewardsClaimed: true } || !(isFree || hasToWait || isComplete);
        var buttonText = ableToComplete && !firstTimeShowingMission ? COMPLETE : hasToWait || !firstTimeShowingMission ? GO : LETS_GO;
        EventManager.TriggerEvent(new PopupShowEvent<MissionPopupData>(PopupTemplateType.StoryMissionPopup, "Mission", "Mission Popup",
            buttonText: buttonText,
            successCallback: successAction, closeOnModalTap: false,
            showCloseButton: !IsHeldByTutorial(entry, ableToComplete) && hasNothingToCollect && !firstTimeShowingMission,
            popupData: new PopupData<MissionPopupData>(new MissionPopupData
            {
                MissionModel = mission,
                MissionState = entry,
                MissionProgression = (int)CurrencyManager.BalanceOf(mission.Requirement.Type),
                MissionStoryState = StoryState,
                Chapter = chapter,
                ReadyToComplete = ableToComplete,
                FirstTimeShowingMission = firstTimeShowingMission,
                HasJustBeenIntroduced = hasJustBeenIntroduced,
            }),
            playAnimationOnOpen: firstTimeShowingMission));
    }

    /// <summary>While it teaches missions, the tutorial lets nobody walk away from one that can be completed.</summary>
    private static bool IsHeldByTutorial(MissionState? entry, bool ableToComplete) =>
        Lessons.Learns(TutorialSequenceID.MISSION_SEQUENCE) && (entry is not { InProgress: true } || ableToComplete);

    private Action? GetMissionPopupSuccessAction(
        MissionModel mission, MissionState? entry, bool firstTimeShowingMission, bool ableToComplete, bool hasToWait)
    {
        if (!firstTimeShowingMission)
            return ableToComplete ? Complete : null;
        return () =>
        {
            EventManager.TriggerEvent(new PopupMissionPopupClosedEvent());
            var completesItself = isFirstMission;
            isFirstMission = false;
            if (hasToWait && entry is not null)
                PayoutMissionRewards(mission, entry, showRewardFanfare: !completesItself);
            else if (completesItself)
                Complete();
        };

        void Complete() => EventManager.TriggerEvent(new CoreCompleteMissionEvent(mission.MissionID));
    }
}
