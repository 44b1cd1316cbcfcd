namespace Drennic.Merge;

/// <summary>A tile of the board: its status and its one item.</summary>
public class TileController : Controller<TileModel, TileView>
{
    private readonly Subscriptions subscriptions = new();
    private bool isSelected;

    /// <summary>The saved state of an item that could not be restored, kept so that the next save does not lose it.</summary>
    private ItemState? unreadableItem;

    public Vector2Int GridPosition { get; init; }

    /// <summary>Lives as long as the tile; an empty tile has one without a definition.</summary>
    public ItemController Item { get; } = new();

    public TileStatus TileStatus { get; private set; }

    public bool IsDefault => TileStatus == TileStatus.DEFAULT;

    public bool IsLocked => TileStatus == TileStatus.LOCKED;

    public bool IsHidden => TileStatus == TileStatus.HIDDEN;

    public bool IsEmpty => Item.IsEmpty;

    public bool IsItemPlaceable => IsDefault && IsEmpty;

    /// <summary>Also on a locked tile: merging onto it opens it.</summary>
    public virtual bool IsMergeable => !IsEmpty && !IsHidden && !Item.IsBubble;

    /// <summary>The dragged item of this tile hovers over the storage.</summary>
    public bool IsAwaitingStorage { get; set; }

    public override void Initialize(TileModel model)
    {
        base.Initialize(model);
        Item.GridPosition = GridPosition;
        Item.Bind();
        subscriptions.Add<MergeItemSelectedEvent>(OnItemSelected);
        subscriptions.Add<MergeItemDeselectEvent>(OnItemDeselected);
        subscriptions.Add<ItemHoverOnStorageEvent>(OnItemHoverOnStorage);
        subscriptions.Add<UpdateTaskItemsOnGrid>(OnUpdateTaskItems);
        subscriptions.Add<CoreChangeGameModeEvent>(OnChangeGameMode);
    }

    public void Uninitialize()
    {
        Item.UnBind();
        subscriptions.End();
    }

    public override void BindView(TileView view)
    {
        base.BindView(view);
        view.Configure(GridPosition);
        view.SetOffset();
        UpdateTileStatus(TileStatus);
        if (view.Item is not { } itemView)
            return;

        Item.BindView(itemView);
        if (IsDefault)
            Item.CheckIfShouldShowGeneratorBackground(TileStatus);
        else
            Item.ShowLockedEffect();
    }

    public void UpdateTileStatus(TileStatus status)
    {
        TileStatus = status;
        switch (status)
        {
            case TileStatus.HIDDEN:
                View?.SetTileStatus(status, Model.tileHiddenSprite, false, Model.HiddenOpacity);
                break;
            case TileStatus.LOCKED:
                View?.SetTileStatus(status, Model.tileLockedSprite, false, Model.LockedOpacity);
                break;
            default:
                View?.SetTileStatus(status, null, true, 1);
                break;
        }
    }

    /// <summary>Takes the status and the item of a saved tile.</summary>
    public void Configure(TileState tileState, ItemModel? itemModel)
    {
        UpdateTileStatus(tileState.TileStatus);
        SetItem(itemModel, tileState.Item);
    }

    /// <param name="itemModel">The definition; null empties the tile.</param>
    /// <param name="data">The state that comes with it, such as stock and timers; null for a new item.</param>
    /// <param name="tileOfOrigin">Where the item comes flying from, if it does.</param>
    public void SetItem(ItemModel? itemModel, ItemState? data = null, TileController? tileOfOrigin = null)
    {
        unreadableItem = null;
        Item.Initialize(itemModel!);
        Item.Configure(data, tileOfOrigin, TileStatus);
    }

    /// <summary>Leaves the tile empty but keeps on saving what could not be read, until another item comes.</summary>
    public void KeepUnreadable(TileState tileState)
    {
        Item.Clear(resetStartPosition: true);
        UpdateTileStatus(tileState.TileStatus);
        unreadableItem = tileState.Item;
    }

    public TileState SaveStateData() => new()
    {
        TileStatus = TileStatus,
        Item = IsEmpty ? unreadableItem : Item.SaveStateData(),
    };

    /// <summary>On an open tile, and not in a bubble.</summary>
    public bool HasItem(ItemModel item) => IsDefault && !Item.IsBubble && Item.Model is { } own && own.Equals(item);

    public void MoveItemToStorage()
    {
        IsAwaitingStorage = false;
        Item.View?.MoveToStorage();
        Item.Clear(resetStartPosition: true);
    }

    public void OnTaskClaimed(MergeTaskController task) => View?.PlayTaskClaimedAnimation();

    public void PlayProducerReadyEffectIfNeeded()
    {
        if (IsDefault)
            Item.PlayProducerReadyEffectIfNeeded();
    }

    private void OnItemSelected(MergeItemSelectedEvent e)
    {
        var selected = e.Item?.GridPosition == GridPosition;
        if (isSelected && !selected)
            PlayProducerReadyEffectIfNeeded();
        SetSelected(selected);
    }

    private void OnItemDeselected(MergeItemDeselectEvent e) => SetSelected(false);

    private void SetSelected(bool selected)
    {
        isSelected = selected;
        View?.SetSelected(selected);
    }

    private void OnItemHoverOnStorage(ItemHoverOnStorageEvent e) => IsAwaitingStorage = e.Item is not null && e.Item == Item.View;

    private void OnUpdateTaskItems(UpdateTaskItemsOnGrid e)
    {
        var isComplete = false;
        var isWanted = IsDefault && Item.Model is { } item && e.RequiredItemStatus.TryGetValue(item.ItemID, out isComplete);
        Item.View?.SetTaskState(isWanted, isComplete, Item.UsesGeneratorBackground);
    }

    private void OnChangeGameMode(CoreChangeGameModeEvent e)
    {
        if (e.GameMode == GameMode.MERGE)
            PlayProducerReadyEffectIfNeeded();
    }
}
