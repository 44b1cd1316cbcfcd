namespace Nimbara.Simulator;

/// <summary>Does something on the board, one step at a time.</summary>
public abstract class BoardTask : BehaviourAction
{
    public SharedMergeGridController MergeGridController { get; set; } = null!;

    protected MergeGridController Board => MergeGridController.Value!;

    /// <summary>Tiles in the open that hold something.</summary>
    protected IEnumerable<TileController> OpenItems => Board.MergeGrid.Tiles.Cast<TileController>().Where(tile => tile is { IsHidden: false, IsLocked: false, Item.Model: not null });

    protected static BehaviourStatus Told(bool isDone) => isDone ? BehaviourStatus.Success : BehaviourStatus.Failure;
}

/// <summary>Also knows what tasks and the companion's mission ask for.</summary>
public abstract class WantingTask : BoardTask
{
    public SharedMergeTaskManager MergeTaskManager { get; set; } = null!;

    public SharedItemStorageManager SharedItemStorageManager { get; set; } = null!;

    public SharedStoryManager StoryManager { get; set; } = null!;

    protected ItemStorageManager Storage => SharedItemStorageManager.Value!;

    protected IEnumerable<ItemModel> WantedByTasks => MergeTaskManager.Value!.ActiveTasks.SelectMany(task => task.RequiredItems);

    protected IReadOnlyList<CompanionMissionRequirement> WantedByCompanion =>
        StoryManager.Value?.CompanionMissionController?.ActiveMissionModel?.CompanionMissionRequirements ?? [];

    protected bool IsWanted(ItemModel item) => WantedByTasks.Contains(item) || WantedByCompanion.Any(requirement => requirement.Item == item);
}
