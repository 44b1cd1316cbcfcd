namespace Nimbara.SecondaryObjective;

/// <summary>Gives the player one side objective at a time, from a certain mission on.</summary>
public sealed class SecondaryObjectiveManager : Component
{
    private const string LogTag = "<color=green>[Secondary Objective]</color>";
    private const string EndReachedId = "END_REACHED";

    private readonly Subscriptions subscriptions = new();
    private SecondaryObjectiveModel? activeModel;
    private string secondaryObjectivePlacementThreshold = "";
    private bool initialized;

    /// <summary>Read from the content unless it is set.</summary>
    public SecondaryObjectiveQueueModel? ObjectiveModelQueue { get; set; }

    private static SecondaryObjectiveState State => GameStateManager.Instance!.SecondaryObjectiveState;

    private SecondaryObjectiveQueueModel Queue => ObjectiveModelQueue ??= SecondaryObjectiveQueueModel.Load();

    /// <summary>Raises the current objective again, for views that have just been shown.</summary>
    public void TellObjective()
    {
        EventManager.TriggerEvent(new SecondaryObjectiveToggleEvent(activeModel is not null));
        if (activeModel is not null)
            EventManager.TriggerEvent(new SecondaryObjectiveStartedEvent(State.CurrentProgression, activeModel));
    }

    protected override void OnCreated()
    {
        secondaryObjectivePlacementThreshold = ConfigService.Read<string>(ConfigKey.SecondaryObjective_PlacementThreshold);
        Log.Info($"{LogTag} Got threshold value of {secondaryObjectivePlacementThreshold} from config");
        subscriptions.Add<CoreMissionStartedEvent>(OnStartedMission);
        subscriptions.Add<CoreStoryManagerInitializedEvent>(_ => OnStoryInitialized());
    }

    protected override void OnDestroyed() => subscriptions.End();

    private void OnStartedMission(CoreMissionStartedEvent e) =>
        GoOn(NimbaraUtils.HasReachedMission(e.MissionModel.MissionID, secondaryObjectivePlacementThreshold));

    /// <summary>After the end of the story no mission starts, so no event would tell.</summary>
    private void OnStoryInitialized()
    {
        if (!initialized)
            EventManager.TriggerEvent(new CoreCheckIfCertainMissionPassedEvent(secondaryObjectivePlacementThreshold, GoOn));
    }

    /// <summary>Looks for an objective that can be done now.</summary>
    private void GoOn(bool isThresholdReached)
    {
        if (!initialized && isThresholdReached)
            Initialize();
        if (initialized && Queue.GetModelByID(State.CurrentObjectiveID) is null)
            StartNextObjective();
    }

    private void Initialize()
    {
        Log.Info($"{LogTag} Threshold reached to begin showing secondary objectives");
        initialized = true;
        subscriptions.Add<CompleteSecondaryInstantlyEvent>(_ => CompleteCurrentObjective());
        subscriptions.Add<MergeGridUpdatedEvent>(OnMerge);
        subscriptions.Add<ResearchCompleteEvent>(e =>
        {
            if (e.ResearchScore >= 1)
                Count(SecondaryObjectiveType.SCAN, e.CreatureType);
        });
        subscriptions.Add<CreatureUnlockEndsEvent>(e => Count(SecondaryObjectiveType.DISCOVER, e.CreatureType));
        subscriptions.Add<CreatureWellnessOnCreatureHealedEvent>(e => Count(SecondaryObjectiveType.HEAL, e.CreatureType));
        subscriptions.Add<SecondaryObjectiveTryToCompleteEvent>(_ => OnTryToComplete());
        if (Queue.GetModelByID(State.CurrentObjectiveID) is { } saved)
            StartObjective(saved, State.CurrentProgression);
    }

    private void StartNextObjective() => StartObjective(Queue.GetNextValidModel(State.CompletedObjectiveIDs), 0);

    private void StartObjective(SecondaryObjectiveModel? objective, int startingAmount)
    {
        activeModel = objective;
        (State.CurrentObjectiveID, State.CurrentProgression) = (objective?.ObjectiveID ?? EndReachedId, startingAmount);
        _ = State.Save();
        Log.Info(objective is null
            ? $"{LogTag} No valid secondary objectives remain."
            : $"{LogTag}Started secondary objective: {objective.ObjectiveID} - {objective.ObjectiveDescription}");
        TellObjective();
    }

    private void OnMerge(MergeGridUpdatedEvent e)
    {
        if (activeModel is { ObjectiveType: SecondaryObjectiveType.MERGE } && e.NewItemFromMerge && e.NewItem?.MergeTreeID == activeModel.RequirementString)
            IncreaseProgression(activeModel);
    }

    private void Count(SecondaryObjectiveType type, CreatureType creature)
    {
        if (activeModel?.ObjectiveType == type && (activeModel.RequirementString.Length == 0 || activeModel.RequirementString == creature.ToString()))
            IncreaseProgression(activeModel);
    }

    private static void IncreaseProgression(SecondaryObjectiveModel objective)
    {
        if (State.CurrentProgression >= objective.RequirementAmount)
            return;
        State.CurrentProgression++;
        EventManager.TriggerEvent(new SecondaryObjectiveProgressionEvent(State.CurrentProgression, objective.RequirementAmount));
        _ = State.Save();
    }

    private void OnTryToComplete()
    {
        if (activeModel is not null && State.CurrentProgression >= activeModel.RequirementAmount)
            CompleteCurrentObjective();
    }

    private void CompleteCurrentObjective()
    {
        if (activeModel is not { } objective)
            return;
        Log.Info($"{LogTag}Completed secondary objective: {objective.ObjectiveID}");
        EventManager.TriggerEvent(new RewardEvent(objective.Rewards, "secondary_objective", RewardManager.RewardPopupType.Alternate));
        State.CompletedObjectiveIDs.Add(objective.ObjectiveID);
        StartNextObjective();
    }
}
