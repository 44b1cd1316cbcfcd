namespace Nimbara.Simulator;

/// <summary>The game is ready to be played.</summary>
public sealed class IsCoreInitialized : BehaviourCondition
{
    private readonly Subscriptions subscriptions = new();
    private bool isInitialized;

    protected override void OnAwake() => subscriptions.Add<CoreInitializedEvent>(_ => isInitialized = true);

    protected override void OnStart() => isInitialized = GameManager.IsCoreInitialized;

    protected override BehaviourStatus OnUpdate() => isInitialized ? BehaviourStatus.Success : BehaviourStatus.Running;

    protected override void OnEnd() => subscriptions.End();
}

/// <summary>There is a mission to play for.</summary>
public sealed class HasMission : BehaviourCondition
{
    public SharedStoryManager StoryManager { get; set; } = null!;

    public bool StopSimulatingInSpecificMission { get; set; } = true;

    public string MissionToStopSimulating { get; set; } = "C008_M01";

    protected override void OnStart() => StoryManager.Value ??= Scenes.Get<StoryManager>();

    protected override BehaviourStatus OnUpdate()
    {
        if (StoryManager.Value is not { } story)
            return BehaviourStatus.Failure;
        Log.Info($"Simulation - Current Mission {story.CurrentMissionId}");
        var isLast = StopSimulatingInSpecificMission && story.CurrentMissionId == MissionToStopSimulating;
        return !isLast && story.HasActiveMission ? BehaviourStatus.Success : BehaviourStatus.Failure;
    }
}

/// <summary>The player can pay for the mission.</summary>
public sealed class HasMissionRequirements : BehaviourCondition
{
    public SharedStoryManager StoryManager { get; set; } = null!;

    /// <summary>Whether to give the player the coins for it.</summary>
    public bool AutoCompleteMission { get; set; }

    protected override BehaviourStatus OnUpdate()
    {
        if (StoryManager.Value is not { } story)
            return BehaviourStatus.Failure;
        if (AutoCompleteMission)
            EventManager.TriggerEvent(new RewardEvent(new Reward(RewardType.COMMON, (int)story.CurrentMissionRequirement.Value)));
        return story.HasStoryMissionRequirements ? BehaviourStatus.Success : BehaviourStatus.Failure;
    }
}

public sealed class HasTask : BehaviourCondition
{
    public SharedMergeTaskManager MergeTaskManager { get; set; } = null!;

    protected override BehaviourStatus OnUpdate() => MergeTaskManager.Value?.ActiveTasks.Count > 0 ? BehaviourStatus.Success : BehaviourStatus.Failure;
}

/// <summary>Always true, because claiming a task checks its requirements.</summary>
public sealed class HasTaskRequirements : BehaviourCondition;
