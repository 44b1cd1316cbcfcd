namespace Nimbara.Tasks;

/// <summary>An order for items, and how far the board can fill it.</summary>
public sealed class MergeTaskController : Controller<Model, MergeTaskUnitView>
{
    private readonly Subscriptions subscriptions = new();
    private readonly Dictionary<string, int> itemCountOnGrid = [];

    /// <summary>The items of the task that the content knows.</summary>
    public List<ItemModel> RequiredItems { get; } = [];

    /// <summary>The merge trees of the producers for which it was made.</summary>
    public List<MergeTreeModel> GeneratorsUsed { get; } = [];

    public MergeTaskState TaskState { get; private set; } = new();

    public void Load(MergeTaskState state, MergeTreeModelList availableMergeTrees)
    {
        TaskState = state;
        RequiredItems.Clear();
        foreach (var wanted in state.Items)
        {
            if (availableMergeTrees.TryGetMergeItem(wanted.ItemId, out var item))
                RequiredItems.Add(item);
        }

        GeneratorsUsed.Clear();
        foreach (var id in state.GeneratorsUsed)
        {
            if (availableMergeTrees.TryGetTree(id, out var tree))
                GeneratorsUsed.Add(tree);
        }
    }

    public override void BindView(MergeTaskUnitView view)
    {
        base.BindView(view);
        Bind();
    }

    /// <summary>Begins to follow the board, and the presses on its card if it has one.</summary>
    public void Bind()
    {
        subscriptions.Add<MergeGridUpdatedEvent>(e => Follow(e.MergeGrid, e.ForceTaskStatusToRefresh));
        if (View is null)
            return;
        View.OnCompletePressed += OnComplete;
        View.OnItemPressed += OnItemPressed;
    }

    public void Unbind()
    {
        subscriptions.End();
        if (View is null)
            return;
        View.OnCompletePressed -= OnComplete;
        View.OnItemPressed -= OnItemPressed;
    }

    public bool CanBeCompleted() => TaskState.Items.TrueForAll(item => item.AvailableOnGrid);

    /// <summary>Adds its items, each with whether a task that asks for it is ready: this one or another.</summary>
    public void AddRequiredItems(Dictionary<string, bool> requiredItemStatus)
    {
        foreach (var item in TaskState.Items)
            requiredItemStatus[item.ItemId] = CanBeCompleted() || requiredItemStatus.GetValueOrDefault(item.ItemId);
    }

    /// <summary>Hands the items in, if the board still has them.</summary>
    public void OnComplete()
    {
        EventManager.TriggerEvent(new MergeGridInfoRequestEvent(board => Follow(board, forceRefresh: false)));
        if (!CanBeCompleted())
            return;
        foreach (var item in RequiredItems)
            EventManager.TriggerEvent(new MergeGridRemoveItemEvent(item, this));
        EventManager.TriggerEvent(new MergeTaskCompleteEvent(this));
    }

    public void OnItemPressed(ItemModel itemModel) => EventManager.TriggerEvent(new MergeItemDisplayTreeEvent(itemModel, isTask: true));

    public void Destroy()
    {
        Unbind();
        if (View.Exists())
            View.DestroyAndClearTask();
    }

    private void Follow(MergeGrid board, bool forceRefresh)
    {
        if (!Count(board) && !forceRefresh)
            return;
        var isReady = CanBeCompleted();
        if (isReady)
            EventManager.TriggerEvent(new MergeTaskReadyEvent());
        View?.UpdateRequirement(TaskState.Items, isReady);
    }

    private bool Count(MergeGrid board)
    {
        itemCountOnGrid.Clear();
        foreach (var item in RequiredItems)
            itemCountOnGrid[item.ItemID] = board.GetAmountOfItemOnGrid(item);
        return TaskState.UpdateItemStates(itemCountOnGrid);
    }
}
