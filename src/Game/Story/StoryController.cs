namespace Nimbara.Story;

/// <summary>
/// Leads the player from mission to mission: starts them, watches the currency that they ask for, takes it, pays the
/// rewards, and goes on to the next one and the next chapter. All that it knows about the player stands in
/// <see cref="StoryState"/>.
/// </summary>
public sealed partial class StoryController : Controller<StoryModel, CutsceneView>
{
    internal const string LOG_TAG = "<color=#BF40BF>[StoryController]</color>";

    private readonly Subscriptions subscriptions = new();
    private ChapterModel? currentChapterModel;

    /// <summary>Whether the current mission completes itself as soon as its creature has been revealed.</summary>
    private bool waitForCreatureUnlockComplete;

    /// <summary>Whether the program ended before the outro of the current mission did.</summary>
    private bool hasStartedWithCompletedMission;

    /// <summary>Set by <see cref="Load"/>, which comes before everything else.</summary>
    public StoryState StoryState { get; private set; } = null!;

    public bool IsEndOfTheContent { get; private set; }

    /// <summary>The player's share of what the current mission asks for, up to 1.</summary>
    public float CompletionRatio
    {
        get
        {
            if (GetCurrentMissionModel() is { } mission)
                return mission.Requirement.Value == 0 ? 1 : Math.Min(CurrencyManager.BalanceOf(mission.Requirement.Type) / mission.Requirement.Value, 1);
            Log.Warning($"{LOG_TAG} Could not find mission, so cannot get CompletionRatio. Returning 0f as a fallback.");
            return 0;
        }
    }

    public bool IsReadyToComplete => CompletionRatio >= 1;

    public CurrencyAmount CurrentMissionRequirement
    {
        get
        {
            if (GetCurrentMissionModel() is { } mission)
                return mission.Requirement;
            Log.Warning($"{LOG_TAG} Could not find mission, unable to open mission popup.");
            return new CurrencyAmount(CurrencyType.COMMON, 0);
        }
    }

    private static bool AreCutscenesEnabled => GameParameters.Current.EnableCutscenes;

    public MissionModel? GetCurrentMissionModel() =>
        currentChapterModel is not null && currentChapterModel.TryFindMission(StoryState.currentMissionID, out var mission) ? mission : null;

    /// <summary>Finds the player's place in the story.</summary>
    public void Load(StoryState state)
    {
        StoryState = state;
        if (Model.TryFindChapter(state.currentChapterID, out var chapter))
            FollowUpdate(chapter);
        RememberIntroduction();
        // The outro of a complete mission still owes its rewards, and leads out of the chapter itself.
        hasStartedWithCompletedMission = state.TryFindMission(state.currentMissionID, out var entry) && entry.IsComplete;
        UpdateCurrentChapter(mayLeave: !hasStartedWithCompletedMission);
        if (hasStartedWithCompletedMission)
            Log.Info($"{LOG_TAG} mission loaded is complete. Flag to play the outro.");
        waitForCreatureUnlockComplete = GetCurrentMissionModel() is { } mission && ShouldWaitForCreatureUnlockComplete(mission);
    }

    public override void BindView(CutsceneView view)
    {
        base.BindView(view);
        Bind();
        // The program may have ended in the last words of the story. Who has heard them does not hear them again.
        if (StoryState.currentMissionID.Length == 0 && GameParameters.Current.LeaderboardsEnabled)
            EventManager.TriggerEvent(new PlayLeaderboardCutsceneEvent(LeaderboardId.END_GAME));
        if (GetCurrentMissionModel() is not { } mission || !StoryState.TryFindMission(mission.MissionID, out var entry))
            return;
        if (hasStartedWithCompletedMission)
            PlayOutroCutscene(mission, entry);
        else if (!(entry.IsLocked || entry.IsBeingIntroduced) || IsLeftToTheTutorial)
            return;
        else if (mission == Model.Chapters[0].GetFirstMission())
            StartFirstStory();
        else
            StartWithIntro(mission);
    }

    /// <summary>Raises the current mission as an event.</summary>
    public void BroadcastCurrentMission()
    {
        IsEndOfTheContent = GetCurrentMissionModel() is null;
        if (IsEndOfTheContent)
        {
            Log.Info($"{LOG_TAG} Broadcast end of content.");
        }
        else if (StoryState.TryFindMission(StoryState.currentMissionID, out var entry))
        {
            Log.Info($"{LOG_TAG} Broadcast mission start {entry.MissionID}.");
            TellStarted(GetCurrentMissionModel()!, entry);
        }

        EventManager.TriggerEvent(new CoreSetEndOfContentReachedEvent(IsEndOfTheContent));
    }

    /// <summary>Reports an intro that has been seen already, because the tutorial may be waiting for it.</summary>
    public void BroadcastToTutorialComponents()
    {
        if (GetCurrentMissionModel() is not { } mission || !StoryState.TryFindMission(mission.MissionID, out var entry))
            return;
        Log.Info($"Broadcasting {mission.MissionName} with status {entry.Status}");
        if (entry is { InProgress: true, IsBeingIntroduced: false })
            EventManager.TriggerEvent(new CoreMissionIntroCompleteEvent(mission));
    }

    /// <summary>The first mission only greets the player: it completes itself rather than open its pop-up.</summary>
    public void StartFirstStory()
    {
        if (GetCurrentMissionModel() is not { } mission || !StoryState.TryFindMission(mission.MissionID, out var entry)
            || (entry.IsComplete && mission.ManualStart))
        {
            Log.Error($"{LOG_TAG} Unable to start first story, mission not found.");
            return;
        }

        isFirstMission = AreCutscenesEnabled;
        entry.Status = StoryStateEnum.LOCKED;
        StartMission(mission);
        waitForCreatureUnlockComplete = ShouldWaitForCreatureUnlockComplete(mission);
        PlayIntroCutscene(mission);
    }

    public void Unbind() => subscriptions.End();

    /// <summary>Whether the tutorial will start the first mission, after its own intro.</summary>
    private static bool IsLeftToTheTutorial => !Lessons.Knows(TutorialSequenceID.INTRO_SEQUENCE);

    private void Bind()
    {
        subscriptions.Add<CoreStartMissionEvent>(OnStartMission);
        subscriptions.Add<CoreCompleteMissionEvent>(OnCompleteMission);
        subscriptions.Add<CurrencyUpdatedEvent>(OnCurrencyUpdated);
        subscriptions.Add<CreatureUnlockEndsEvent>(OnCreatureUnlockEnds);
        subscriptions.Add<CorePlayCutsceneEvent>(OnPlayCutscene);
        subscriptions.Add<CoreCheckIfCertainMissionPassedEvent>(OnCheckIfMissionPassed);
    }

    /// <summary>A mission that was saved as new had begun, but the program ended before its intro did.</summary>
    private void RememberIntroduction()
    {
        if (StoryState.TryFindMission(StoryState.currentMissionID, out var entry) && entry.IsNew)
            (entry.Status, entry.IsBeingIntroduced) = (StoryStateEnum.IN_PROGRESS, true);
    }

    /// <summary>Adapts the saved missions to a chapter that an update has changed. New missions before the player's own count as passed.</summary>
    private void FollowUpdate(ChapterModel chapter)
    {
        var reached = chapter.Missions.Count - 1;
        while (reached >= 0 && !(StoryState.TryFindMission(chapter.Missions[reached].MissionID, out var last) && !last.IsLocked))
            reached--;
        StoryState.missions =
        [
            .. chapter.Missions.Select((mission, index) => StoryState.TryFindMission(mission.MissionID, out var known) ? known : new MissionState
            {
                MissionID = mission.MissionID,
                Status = index < reached ? StoryStateEnum.COMPLETE : StoryStateEnum.LOCKED,
                AreRewardsClaimed = index < reached,
            }),
        ];
        if (!StoryState.TryFindMission(StoryState.currentMissionID, out _))
            StoryState.currentMissionID = StoryState.missions.Find(mission => !mission.IsComplete)?.MissionID ?? "";
    }

    /// <param name="mayLeave">Whether a complete chapter may be left for the next one.</param>
    private void UpdateCurrentChapter(bool mayLeave)
    {
        if (Model.TryFindChapter(StoryState.currentChapterID, out currentChapterModel))
        {
            Log.Info($"{LOG_TAG} Current chapter is {currentChapterModel.ChapterName}");
            if (!mayLeave || !StoryState.IsChapterComplete)
                return;
            EventManager.TriggerEvent(new CoreCompleteChapterEvent(currentChapterModel.ChapterID));
            currentChapterModel = Model.GetNextChapter(currentChapterModel);
            if (currentChapterModel is null)
            {
                Log.Warning($"{LOG_TAG} End of current chapter set.");
                return;
            }
        }
        else if (StoryState.currentChapterID.Length > 0)
        {
            return;
        }
        else
        {
            Log.Info($"{LOG_TAG} Assigning starting chapter.");
            currentChapterModel = Model.Chapters.FirstOrDefault();
            if (currentChapterModel is null)
            {
                Log.Error($"{LOG_TAG} Story Model does not contain a starting chapter.");
                return;
            }
        }

        StoryState.currentChapterID = currentChapterModel.ChapterID;
        StoryState.missions = [.. currentChapterModel.Missions.Select(mission => new MissionState { MissionID = mission.MissionID })];
        StoryState.currentMissionID = currentChapterModel.GetFirstMission()?.MissionID ?? "";
        Save();
    }

    private void StartWithIntro(MissionModel mission)
    {
        StartMission(mission);
        PlayIntroCutscene(mission);
    }

    private void StartMission(MissionModel? mission)
    {
        if (mission is null)
        {
            Log.Warning($"{LOG_TAG} Mission is null. Unable to start.");
            return;
        }

        Log.Info($"{LOG_TAG} Start mission {mission.MissionName}");
        waitForCreatureUnlockComplete = false;
        if (!StoryState.TryFindMission(mission.MissionID, out var entry))
        {
            Log.Warning($"{LOG_TAG} Could not start mission. Unable to find mission state. "
                + "This could mean the current loaded chapter does not contain this mission.");
            return;
        }

        Log.Info($"Mission state is {entry.Status}");
        if (entry.IsComplete)
        {
            AdvanceFrom(mission);
            return;
        }

        entry.Status = entry.IsLocked ? StoryStateEnum.NEW : StoryStateEnum.IN_PROGRESS;
        StoryState.currentMissionID = mission.MissionID;
        TellStarted(mission, entry);
        entry.Status = StoryStateEnum.IN_PROGRESS;
        Save();
    }

    private void AdvanceFrom(MissionModel complete)
    {
        Log.Warning($"{LOG_TAG} Mission was marked complete, advance to next mission.");
        UpdateCurrentChapter(mayLeave: true);
        if (StoryState.currentMissionID.Length == 0 || StoryState.currentMissionID == complete.MissionID)
        {
            if (complete.Rewards.NextMission is { } next)
                StartMission(next);
        }
        else if (GetCurrentMissionModel() is { } current)
        {
            StartMission(current);
        }
        else
        {
            Log.Error($"{LOG_TAG} Unable to find current mission {StoryState.currentMissionID}.");
        }
    }

    private void TellStarted(MissionModel mission, MissionState entry)
    {
        EventManager.TriggerEvent(new CoreMissionStartedEvent(mission, entry));
        EventManager.TriggerEvent(new CoreMissionBalanceEvent(CompletionRatio));
    }

    private void Save() => _ = StoryState.Save();

    private void OnStartMission(CoreStartMissionEvent e)
    {
        if ((currentChapterModel is not null && currentChapterModel.TryFindMission(e.MissionID, out var mission) ? mission : GetCurrentMissionModel()) is { } found)
            StartMission(found);
        else
            Log.Warning("Unable to find mission to start.");
    }

    private void OnCurrencyUpdated(CurrencyUpdatedEvent e)
    {
        if (e.Currency.currencyType is not (CurrencyType.COMMON or CurrencyType.ALTERNATE))
            return;
        var ratio = IsEndOfTheContent ? 0 : CompletionRatio;
        EventManager.TriggerEvent(new CoreMissionBalanceEvent(ratio));
        if (ratio >= 1)
            EventManager.TriggerEvent(new CoreMissionReadyEvent());
    }

    private void OnCheckIfMissionPassed(CoreCheckIfCertainMissionPassedEvent e) => e.Callback(Model.IsPast(e.MissionId, StoryState));
}
