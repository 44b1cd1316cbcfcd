namespace Nimbara.Simulator;

/// <summary>A task that does one step on the board.</summary>
public abstract class BoardTask : BehaviourAction
{
    public SharedMergeGridController MergeGridController { get; set; } = null!;

    protected MergeGridController Board => MergeGridController.Value!;

    /// <summary>The open tiles with an item.</summary>
    protected IEnumerable<TileController> OpenItems => Board.MergeGrid.Tiles.Cast<TileController>().Where(tile => tile is { IsHidden: false, IsLocked: false, Item.Model: not null });

    protected static BehaviourStatus Told(bool isDone) => isDone ? BehaviourStatus.Success : BehaviourStatus.Failure;
}

/// <summary>A task that knows which items the player is asked for.</summary>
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
