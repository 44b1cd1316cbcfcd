namespace Nimbara.Story;

/// <summary>Owns the story while the game runs, and answers what others ask about the current mission.</summary>
public sealed class StoryManager : Component
{
    private readonly Subscriptions subscriptions = new();
    private List<string> feedbackPoints = [];
    private StoryController? storyController;
    private CutsceneView? storyView;
    private CompanionMissionModel companionMissionModel = new();

    /// <summary>The published story. Read from the content unless it is set.</summary>
    public StoryModel? StoryModel { get; set; }

    /// <summary>The drafts. Writers of the story play them instead of the published one.</summary>
    public StoryModel? DevelopmentStoryModel { get; set; }

    /// <summary>The widget for companion missions. Without it, there are none.</summary>
    public CompanionMissionView? CompanionMissionView { get; init; }

    /// <summary>Null before the game is ready.</summary>
    public CompanionMissionController? CompanionMissionController { get; private set; }

    public bool IsInitialized => storyController is not null;

    public string CurrentMissionId => Controller.StoryState.currentMissionID;

    public string CurrentChapterId => Controller.StoryState.currentChapterID;

    /// <summary>False at the end of the story.</summary>
    public bool HasActiveMission => CurrentMissionId.Length > 0;

    /// <summary>Whether the player has what the current mission asks for.</summary>
    public bool HasStoryMissionRequirements => Controller.IsReadyToComplete;

    public CurrencyAmount CurrentMissionRequirement => Controller.CurrentMissionRequirement;

    private StoryController Controller =>
        storyController ?? throw new InvalidOperationException($"Ask for {nameof(IsInitialized)} first: there is no story.");

    /// <summary>Finds the player's place in the story. It goes on when the game is ready.</summary>
    public void Initialize(StoryState state)
    {
        if (StoryModel is null)
        {
            Log.Error("No stories found");
            return;
        }

        subscriptions.Add<CoreInitializedEvent>(OnCoreInitialized);
        subscriptions.Add<CoreStartStoryEvent>(OnStartStory);
        subscriptions.Add<CoreOpenMissionPopupEvent>(OnOpenMissionPopup);
        subscriptions.Add<TutorialAllComponentsInitializedEvent>(OnTutorialInitialized);
        subscriptions.Add<CoreCompleteMissionEvent>(OnCompleteMission);

        storyController = new StoryController();
        storyController.Initialize(ChooseStory(StoryModel));
        storyController.Load(state);
        storyController.BroadcastCurrentMission();

        feedbackPoints = ConfigService.Read<List<string>>(ConfigKey.Mission_FeedbackPoints);
        foreach (var mission in feedbackPoints)
            Log.Info($"Registered feedback point at mission: {mission}");
        EventManager.TriggerEvent(new PopupRewardPopupClosedEvent());
    }

    /// <summary>Plays a test conversation with everything that the messenger can show.</summary>
    public static void DisplayTestExposition() =>
        EventManager.TriggerEvent(new NimbaraMessengerExpositionEvent(StoryContent.LoadTestExposition().Exposition));

    protected override void OnCreated() => subscriptions.Add<MergeGridSetupEvent>(OnMergeGridSetup);

    protected override void OnDestroyed()
    {
        subscriptions.End();
        storyController?.Unbind();
        CompanionMissionController?.Unbind();
    }

    /// <summary>The missions refer to items of the merge board, so the story is read after them.</summary>
    private void OnMergeGridSetup(MergeGridSetupEvent e)
    {
        var content = AuthoredContent.Instance?.Story ?? StoryContent.Load(e.AvailableMergeTrees);
        StoryModel ??= content.Story;
        DevelopmentStoryModel ??= content.Drafts;
        companionMissionModel = content.CompanionMissions;
    }

    private StoryModel ChooseStory(StoryModel published)
    {
        if (!PrefsUtil.GetBool(PrefsUtil.DEV_STORY))
            return published;
        if (DevelopmentStoryModel is null)
        {
            Log.Warning("Unable to load dev story model");
            return published;
        }

        Log.Info("Initializing with dev story model");
        return DevelopmentStoryModel;
    }

    private void OnCoreInitialized(CoreInitializedEvent e)
    {
        if (storyView is not null)
            return;
        storyView = Owner.AddChild(new CutsceneScreen()).View;
        if (CompanionMissionView is not null)
        {
            // Listens first, because the story may still owe the player a companion mission, and gives it at once.
            CompanionMissionController = new CompanionMissionController();
            CompanionMissionController.Initialize(companionMissionModel);
            CompanionMissionController.BindView(CompanionMissionView);
        }

        Controller.BindView(storyView);
        CompanionMissionController?.Load();

        EventManager.TriggerEvent(new CoreStoryManagerInitializedEvent(Controller.Model));
    }

    private void OnStartStory(CoreStartStoryEvent e) => Controller.StartFirstStory();

    private void OnOpenMissionPopup(CoreOpenMissionPopupEvent e) => Controller.OpenMissionPopup(firstTimeShowingMission: false);

    /// <summary>Steps that wait for the mission pop-up to close go on: after a start, none is open.</summary>
    private void OnTutorialInitialized(TutorialAllComponentsInitializedEvent e)
    {
        Controller.BroadcastToTutorialComponents();
        EventManager.TriggerEvent(new PopupMissionPopupClosedEvent());
    }

    private void OnCompleteMission(CoreCompleteMissionEvent e)
    {
        if (feedbackPoints.Contains(e.MissionID))
            EventManager.TriggerEvent(new PopupShowEvent(PopupTemplateType.Feedback, buttonText: "Skip"));
    }
}
