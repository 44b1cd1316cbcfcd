namespace Nimbara.Story;

/// <summary>
/// Missions beside the story: somebody asks for a few things of one kind, and the player drops them on a widget below
/// the board. One runs at a time; the others wait in <see cref="CompanionMissionState"/>.
/// </summary>
public sealed class CompanionMissionController : Controller<CompanionMissionModel, CompanionMissionView>
{
    private readonly Subscriptions subscriptions = new();
    private StoryState story = new();

    /// <summary>Null while there is none.</summary>
    public MissionModel? ActiveMissionModel { get; private set; }

    public int RequiredItemCount => ActiveMissionModel?.GetCompanionMissionItemTotal() ?? 0;

    private bool isCompleted => ActiveMissionModel is not null && savedState.CollectedItemCount >= RequiredItemCount;

    private CompanionMissionState savedState => story.companionMission;

    /// <summary>Whether one mission has ended and the next one has not been introduced yet. Companion missions wait meanwhile.</summary>
    private bool IsStoryMovingOn => story.TryFindMission(story.currentMissionID, out var mission) && mission.IsComplete;

    public override void Initialize(CompanionMissionModel model)
    {
        base.Initialize(model);
        if (GameStateManager.Instance is { } game)
            story = game.StoryState;
        subscriptions.Add<AddCompanionMissionEvent>(OnAdd);
        subscriptions.Add<RemoveCompanionMissionEvent>(OnRemove);
        subscriptions.Add<CoreMissionIntroCompleteEvent>(_ => UpdateCompanionMission());
        subscriptions.Add<CoreSetEndOfContentReachedEvent>(OnEndOfContent);
    }

    public void Unbind() => subscriptions.End();

    public override void BindView(CompanionMissionView view)
    {
        base.BindView(view);
        view.Clear();
    }

    /// <summary>Restores the saved mission.</summary>
    public void Load()
    {
        if (savedState.MissionID.Length == 0)
            Clear();
        else if (savedState.IsComplete)
            PlayOutro(savedState.MissionID);
        else
            StartMission(savedState.MissionID, isNewMission: false);
        UpdateCompanionMission();
    }

    /// <summary>Takes an item that was dropped on the widget, if the mission asks for it.</summary>
    public bool AddItem(ItemModel item)
    {
        if (ActiveMissionModel?.CompanionMissionRequirements is not [var requirement, ..] || requirement.Item != item || savedState.CollectedItemCount >= requirement.Count)
            return false;
        savedState.CollectedItemCount++;
        Save();
        View.ShowProgress(savedState.CollectedItemCount, RequiredItemCount);
        Sounds.Play("drop");
        return true;
    }

    public void ShowPopUp()
    {
        if (ActiveMissionModel is not { } mission)
            return;
        EventManager.TriggerEvent(new PopupShowEvent<MissionPopupData>(PopupTemplateType.CompanionMissionPopup, "Mission", "Companion Mission Popup",
            buttonText: isCompleted ? StoryController.COMPLETE : StoryController.GO, successCallback: OnActionButton, closeOnModalTap: false,
            popupData: new PopupData<MissionPopupData>(new MissionPopupData
            {
                MissionModel = mission, MissionState = savedState, MissionProgression = savedState.CollectedItemCount, ReadyToComplete = isCompleted,
            })));
    }

    public void OnActionButton() => ClaimCurrentMissionRewards();

    /// <returns>False when there is no mission, or something is still missing.</returns>
    public bool ClaimCurrentMissionRewards()
    {
        if (!isCompleted)
            return false;
        OnMissionComplete(ActiveMissionModel!);
        return true;
    }

    private void OnMissionComplete(MissionModel mission)
    {
        if (mission.ItemToReplaceMissionItemsWith is not { } replacement)
            Log.Warning("Item to replace with after companion mission is null, not replacing!");
        else if (mission.ReplaceItemsUponCompanionMissionCompletion)
        {
            foreach (var tree in mission.CompanionMissionRequirements.Select(requirement => requirement.Item.MergeTreeID).Concat(mission.AdditionalMergeTreeIdsToReplace))
                EventManager.TriggerEvent(new MergeGridReplaceAllItemsOfMergeTreeEvent(tree, replacement));
        }

        EventManager.TriggerEvent(new RewardEvent(mission.Rewards.MissionRewards, RewardManager.MissionContext, RewardManager.RewardPopupType.Alternate));
        savedState.Status = StoryStateEnum.COMPLETE;
        Clear();
        Save();
        PlayOutro(mission.MissionID);
    }

    /// <summary>The mission keeps its place until its outro has ended, which plays again if the program ends in it.</summary>
    private void PlayOutro(string missionID) => PlayCutscene(Model.TryGetMissionByID(missionID, out var mission) ? mission.OutroCutscene : null, () =>
    {
        if (savedState.MissionID != missionID)
            return;
        savedState.MissionID = "";
        Save();
        UpdateCompanionMission();
    });

    private void OnAdd(AddCompanionMissionEvent e)
    {
        // An update may have moved it to a later mission: what the player is busy with is not asked for again.
        if (e.MissionId.Length == 0 || e.MissionId == savedState.MissionID || savedState.CompanionMissionQueue.Contains(e.MissionId))
            return;
        savedState.CompanionMissionQueue.Enqueue(e.MissionId);
        Save();
        if (!IsStoryMovingOn)
            UpdateCompanionMission();
    }

    private void OnRemove(RemoveCompanionMissionEvent e)
    {
        savedState.MissionID = "";
        savedState.CompanionMissionQueue.Clear();
        Clear();
        Save();
    }

    /// <summary>Without further missions, there is nothing left to wait for.</summary>
    private void OnEndOfContent(CoreSetEndOfContentReachedEvent e)
    {
        if (e.IsEndOfTheContent)
            UpdateCompanionMission();
    }

    private void UpdateCompanionMission()
    {
        while (savedState.MissionID.Length == 0 && savedState.CompanionMissionQueue.TryDequeue(out var next))
            StartMission(next, isNewMission: true);
    }

    private void StartMission(string missionID, bool isNewMission)
    {
        if (!Model.TryGetMissionByID(missionID, out var mission))
        {
            Log.Error($"Could not find companion mission with ID [{missionID}]!");
            savedState.MissionID = "";
            Clear();
            Save();
            return;
        }

        savedState.MissionID = missionID;
        if (isNewMission)
            savedState.Status = StoryStateEnum.NEW;
        ActiveMissionModel = mission;
        View.SetUp(mission, savedState.CollectedItemCount, RequiredItemCount, AddItem, ShowPopUp);
        if (!savedState.InProgress)
        {
            PlayCutscene(mission.IntroCutscene, () =>
            {
                if (savedState.MissionID != missionID)
                    return;
                savedState.Status = StoryStateEnum.IN_PROGRESS;
                Save();
            });
        }

        Save();
    }

    /// <summary>Returns to the board afterwards, because that is where companion missions are played.</summary>
    private static void PlayCutscene(CutsceneModel? cutscene, Action told)
    {
        if (cutscene is null)
            told();
        else
            EventManager.TriggerEvent(new CorePlayCutsceneEvent(cutscene, () =>
            {
                if (GameParameters.Current.EnableCutscenes)
                    EventManager.TriggerEvent(new CoreChangeGameModeEvent(GameMode.MERGE));
                told();
            }));
    }

    private void Clear()
    {
        ActiveMissionModel = null;
        savedState.CollectedItemCount = 0;
        View.Clear();
    }

    private void Save() => _ = story.Save();
}
