namespace Nimbara.Simulator;

/// <summary>Finds the objects that the other tasks share.</summary>
public sealed class InitializeMergeGameSharedVariables : BehaviourAction
{
    public SharedStoryManager StoryManager { get; set; } = null!;
    public SharedMergeGridManager MergeGridManager { get; set; } = null!;
    public SharedMergeGridController MergeGridController { get; set; } = null!;
    public SharedRewardManager RewardManager { get; set; } = null!;
    public SharedGiftController GiftController { get; set; } = null!;
    public SharedMergeTaskManager MergeTaskManager { get; set; } = null!;
    public SharedItemStorageManager ItemStorageManager { get; set; } = null!;

    protected override void OnStart()
    {
        StoryManager.Value ??= Scenes.Get<StoryManager>();
        MergeGridManager.Value ??= Scenes.Get<MergeGridManager>(includeInactive: true);
        MergeGridController.Value = MergeGridManager.Value?.GetMergeGridControllers.FirstOrDefault() ?? MergeGridController.Value;
        RewardManager.Value ??= Scenes.Get<RewardManager>();
        GiftController.Value ??= RewardManager.Value?.GetGiftController;
        MergeTaskManager.Value ??= Scenes.Get<MergeTaskManager>();
        ItemStorageManager.Value ??= Scenes.Get<ItemStorageManager>();
    }

    protected override BehaviourStatus OnUpdate() =>
        StoryManager.Value is null || MergeGridManager.Value is null || MergeGridController.Value is null || RewardManager.Value is null
        || GiftController.Value is null || MergeTaskManager.Value is null || ItemStorageManager.Value is null
            ? BehaviourStatus.Failure
            : BehaviourStatus.Success;
}

public sealed class ChangeGameMode : BehaviourAction
{
    public GameMode GameMode { get; set; }

    protected override void OnStart()
    {
        if (Scenes.Get<GameModeManager>() is { } modes && modes.CurrentGameMode != GameMode)
            EventManager.TriggerEvent(new CoreChangeGameModeEvent(GameMode));
    }
}

public sealed class CompleteMission : BehaviourAction
{
    public SharedStoryManager StoryManager { get; set; } = null!;

    protected override void OnStart()
    {
        if (StoryManager.Value is { } story)
            EventManager.TriggerEvent(new CoreCompleteMissionEvent(story.CurrentMissionId));
    }
}

public sealed class SaveSimulatedGameStateSnapshot : BehaviourAction
{
    protected override void OnStart() => GameStateManager.Instance?.SaveSnapshot(simulatedGameplay: true);
}

public sealed class SimulateTimePassing : BehaviourAction
{
    public int HoursToAdvance { get; set; } = 10;
    public int MinutesToAdvance { get; set; }
    public int SecondsToAdvance { get; set; }

    protected override void OnStart() => SimulationTimeManager.ForceTimePassage(new TimeSpan(HoursToAdvance, MinutesToAdvance, SecondsToAdvance));
}

public sealed class ForceFillCurrency : BehaviourAction
{
    public CurrencyType currency { get; set; }
    public int minCurrentValueToExecuteTask { get; set; } = 10;
    public int valueToAdd { get; set; } = 99;

    protected override BehaviourStatus OnUpdate()
    {
        if (CurrencyManager.Instance is not { } wallet || wallet.GetBalance(currency) > minCurrentValueToExecuteTask)
            return BehaviourStatus.Failure;
        wallet.AddCurrency(currency, valueToAdd);
        Log.Info($"Simulation - force added {valueToAdd} {currency}");
        return BehaviourStatus.Success;
    }
}

/// <summary>Claims the rewards of all new levels.</summary>
public sealed class CollectLevelUpRewards : BehaviourAction
{
    public SharedRewardManager RewardManager { get; set; } = null!;

    protected override BehaviourStatus OnUpdate()
    {
        if (RewardManager.Value is not { UnclaimedLevels: > 0 and var waiting } || CurrencyManager.Instance is not { } wallet)
            return BehaviourStatus.Failure;
        for (var level = wallet.PlayerLevel - waiting + 1; level <= wallet.PlayerLevel; level++)
        {
            EventManager.TriggerEvent(new LevelUpClaimedEvent());
            if (wallet.TryGetLevelReward(level, out var reward))
                EventManager.TriggerEvent(new RewardEvent(reward.Rewards, "level_up"));
        }

        return BehaviourStatus.Success;
    }
}
