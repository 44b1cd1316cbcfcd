using System.Collections;

namespace Nimbara.Tasks;

/// <summary>
/// The queue of orders for board items. The current mission brings its own first and says what the others are like;
/// every claim pays, and fills the queue up again.
/// </summary>
public sealed class MergeTaskManager : Component
{
    /// <summary>The limit of a mission that has none.</summary>
    public const int NO_TASK_LIMIT = -1;

    internal const string LOG_TAG = "<color=cyan>[MergeTaskManager]</color>";

    private readonly Subscriptions subscriptions = new();
    private readonly List<MergeTaskController> activeTasks = [];
    private MergeTreeModelList availableMergeTrees = new();
    private MergeTaskGenerator? generator;
    private MergeTasksState? state;
    private ItemStorageManager? itemStorageManager;
    private MergeGrid? mergeGrid;
    private Routine? updateGridRoutine;
    private bool isMissionDefined;
    private bool isEndOfTheContent;
    private int queueSize = 1;
    private int taskLimit = 1;

    /// <summary>Where the cards of the tasks are shown.</summary>
    public MergeTaskList? TaskListView { get; set; }

    public IReadOnlyList<MergeTaskController> ActiveTasks => activeTasks;

    public bool CanGenerateNewTask => state is not null && state.ActiveTasks.Count < queueSize && state.MissionTaskCount < taskLimit;

    private RewardType Pay => isEndOfTheContent ? RewardType.ALTERNATE : RewardType.COMMON;

    public void Initialize(MergeTreeModelList mergeTreeList, ItemStorageManager? storage, DeprecationMap deprecations)
    {
        availableMergeTrees = mergeTreeList;
        itemStorageManager = storage;
        generator = new MergeTaskGenerator(mergeTreeList);
        LoadTasks(GameStateManager.Instance?.MergeTasksState, deprecations);
        if (isMissionDefined)
            FillUpTaskQueue();
    }

    /// <summary>Goes on with the saved tasks. What the content has replaced since is asked for in its new form.</summary>
    public void LoadTasks(MergeTasksState? data, DeprecationMap deprecations)
    {
        if (data is null)
        {
            Log.Error("Generated Tasks State was not initialized. State must be initialized in Bootstrap Init.");
            return;
        }

        state = data;
        state.ActiveTasks.RemoveAll(task => !CanBeClaimed(task, deprecations));
        state.TaskOverrides.RemoveAll(task => !CanBeClaimed(task, deprecations));
        foreach (var task in state.ActiveTasks)
            Activate(task);
    }

    /// <summary>Adds one task: the mission's own come first.</summary>
    public bool GenerateNewTask()
    {
        if (state is null || generator is null)
            return false;

        MergeTaskState? task;
        if (state.TaskOverrides.Count > 0)
        {
            Log.Info($"{LOG_TAG} Add task override");
            task = state.TaskOverrides[0];
            state.TaskOverrides.RemoveAt(0);
        }
        else if (CanGenerateNewTask || isEndOfTheContent)
        {
            task = generator.Generate(mergeGrid, itemStorageManager?.GetStoredItems() ?? [], activeTasks, Pay);
        }
        else
        {
            Log.Warning($"{LOG_TAG} Unable to generate task. "
                + $"\nqueue full?{state.ActiveTasks.Count >= queueSize} \nlimit reached?{state.MissionTaskCount >= taskLimit}");
            return false;
        }

        if (task is not null)
        {
            Activate(task);
            state.MissionTaskCount++;
            state.ActiveTasks.Add(task);
            Save();
            Log.Info($"{LOG_TAG} New task generated.");
        }

        // Makes the board report its items, so that the new task knows at once what is there.
        EventManager.TriggerEvent(new MergeGridUpdateRequestEvent(false));
        return task is not null;
    }

    public void FillUpTaskQueue()
    {
        if (state is null)
            return;
        var free = Math.Max(0, queueSize - state.ActiveTasks.Count);
        var allowance = taskLimit == int.MaxValue ? taskLimit : taskLimit + state.TaskOverrides.Count;
        var missing = Math.Min(free, allowance);
        Log.Info($"{LOG_TAG} Attempting to add {missing} new merge tasks. "
            + $"queueSize={queueSize} taskLimit={taskLimit} activeTasks={activeTasks.Count}");
        for (; missing > 0; missing--)
            GenerateNewTask();
    }

    public void SetMissionData(MissionModel mission)
    {
        isMissionDefined = mission.Requirement.Value != 0;
        if (!isMissionDefined)
        {
            queueSize = taskLimit = 0;
            return;
        }

        var tuning = MergeGameConfig.Current;
        generator?.Configure(mission.PreferredMergeTrees, mission.EVRanges.Count > 0 ? mission.EVRanges : tuning.DefaultEVRanges);
        queueSize = mission.TaskQueueSize > 0 ? mission.TaskQueueSize : tuning.DefaultMergeTaskQueueSize;
        taskLimit = mission.TaskGenerationLimit == NO_TASK_LIMIT ? int.MaxValue : mission.TaskGenerationLimit;
    }

    /// <summary>After the last mission, tasks go on without limit.</summary>
    public void SetEndGameData()
    {
        var tuning = MergeGameConfig.Current;
        generator?.Configure(null, tuning.EndGameEVRanges);
        queueSize = tuning.EndGameMergeTaskQueueSize;
        taskLimit = int.MaxValue;
        if (state is { ActiveTasks.Count: 0 })
            GenerateNewTask();
        Log.Info($"{LOG_TAG} Setting end game data; queueSize={queueSize}, taskLimit={taskLimit}");
    }

    /// <summary>Lets the tasks pay in the currency that counts now.</summary>
    public void UpdateMergeTaskState(bool isEndOfTheContent)
    {
        if (state is null)
            return;
        var (old, current) = isEndOfTheContent ? (RewardType.COMMON, RewardType.ALTERNATE) : (RewardType.ALTERNATE, RewardType.COMMON);
        foreach (var task in state.ActiveTasks.Concat(state.TaskOverrides))
        {
            if (task.TaskRewards.Find(reward => reward.RewardType == old) is { } pay)
                pay.RewardType = current;
        }

        foreach (var task in activeTasks)
            task.View?.UpdateRewardSprite(isEndOfTheContent ? CurrencyType.ALTERNATE : CurrencyType.COMMON);
        Save();
    }

    /// <summary>Claims the first task that is ready.</summary>
    public void ClaimAnyCompletedTask(out bool success)
    {
        var ready = activeTasks.Find(task => task.CanBeCompleted());
        success = ready is not null;
        ready?.OnComplete();
    }

    /// <summary>Drops all tasks without paying them.</summary>
    public void ClearTasks()
    {
        state?.ActiveTasks.Clear();
        Save();
        activeTasks.ForEach(task => task.Destroy());
        activeTasks.Clear();
    }

    public void Save()
    {
        if (state is null || GameStateManager.Instance is not { } game)
            return;
        game.MergeTasksState = state;
        _ = state.Save();
    }

    protected override void OnEnabled()
    {
        subscriptions.Add<MergeTaskCompleteEvent>(OnTaskComplete);
        subscriptions.Add<CoreMissionStartedEvent>(OnMissionStarted);
        subscriptions.Add<NewMergeTaskEvent>(_ => GenerateNewTask());
        subscriptions.Add<MergeGridUpdatedEvent>(OnMergeGridUpdated);
        subscriptions.Add<SetMergeTaskVisibilityEvent>(OnSetMergeTaskVisibility);
        subscriptions.Add<CoreSetEndOfContentReachedEvent>(OnEndOfTheContentReached);
        subscriptions.Add<GetAllTaskItemsRequestEvent>(OnTaskItemsRequest);
    }

    protected override void OnDisabled() => subscriptions.End();

    protected override void OnDestroyed() => activeTasks.ForEach(task => task.Unbind());

    private bool CanBeClaimed(MergeTaskState task, DeprecationMap deprecations)
    {
        foreach (var wanted in task.Items)
        {
            if (!ItemID.TryParse(wanted.ItemId, out var id) || deprecations.GetItem(availableMergeTrees, id) is not { } item)
            {
                Log.Warning($"{LOG_TAG} A task asks for {wanted.ItemId}, which does not exist. It is dropped.");
                return false;
            }

            wanted.ItemId = item.ItemID;
        }

        if (task.TaskRewards.Count == 0)
            Log.Warning($"{LOG_TAG} A task pays nothing. It is dropped.");
        return task.TaskRewards.Count > 0;
    }

    private void Activate(MergeTaskState task)
    {
        var controller = new MergeTaskController();
        controller.Load(task, availableMergeTrees);
        activeTasks.Add(controller);
        if (TaskListView is not null)
            TaskListView.AddTaskView(controller);
        else
            controller.Bind();
    }

    private void OnTaskComplete(MergeTaskCompleteEvent e)
    {
        EventManager.TriggerEvent(new RewardEvent(e.Task.TaskState.TaskRewards, "merge_task", autoPlayWhiteEffect: false));
        activeTasks.Remove(e.Task);
        state?.ActiveTasks.Remove(e.Task.TaskState);
        e.Task.Destroy();
        Save();
        AnalyticsService.Current.TrackTaskCompleted();
        FillUpTaskQueue();
    }

    private void OnMissionStarted(CoreMissionStartedEvent e)
    {
        Log.Info($"{LOG_TAG} Mission started {e.MissionModel.MissionID}");
        SetMissionData(e.MissionModel);
        if (state is null)
            return;
        if (e.MissionState.IsNew)
        {
            state.MissionTaskCount = 0;
            state.TaskOverrides.Clear();
            state.TaskOverrides.AddRange(e.MissionModel.TaskOverrides.Select(task => task.Copy()));
            Log.Info($"{LOG_TAG} {state.TaskOverrides.Count} task overrides added.");
            // The queue may be full of what the last mission left.
            Save();
        }

        FillUpTaskQueue();
    }

    private void OnSetMergeTaskVisibility(SetMergeTaskVisibilityEvent e)
    {
        if (TaskListView is not null)
            TaskListView.Owner.Active = e.IsVisible;
    }

    private void OnEndOfTheContentReached(CoreSetEndOfContentReachedEvent e)
    {
        isEndOfTheContent = e.IsEndOfTheContent;
        UpdateMergeTaskState(isEndOfTheContent);
        if (isEndOfTheContent)
            SetEndGameData();
    }

    private void OnTaskItemsRequest(GetAllTaskItemsRequestEvent e) => e.Callback([.. activeTasks.SelectMany(task => task.RequiredItems)]);

    /// <summary>Marks the board once a frame, however often it changes.</summary>
    private void OnMergeGridUpdated(MergeGridUpdatedEvent e)
    {
        mergeGrid = e.MergeGrid;
        if (updateGridRoutine is null or { IsOver: true })
            updateGridRoutine = Run(UpdateGridTaskItems());
    }

    private IEnumerator UpdateGridTaskItems()
    {
        yield return Wait.EndOfFrame;
        var requiredItemStatus = new Dictionary<string, bool>();
        foreach (var task in activeTasks)
            task.AddRequiredItems(requiredItemStatus);
        EventManager.TriggerEvent(new UpdateTaskItemsOnGrid(requiredItemStatus));
    }
}
