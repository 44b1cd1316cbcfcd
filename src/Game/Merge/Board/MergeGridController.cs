namespace Drennic.Merge;

/// <summary>
/// The rules of the merge board. Everything reaches it as an event, and whatever changes the board
/// ends with a <see cref="MergeGridUpdatedEvent"/>.
/// </summary>
public sealed partial class MergeGridController : Controller<MergeGridModel, MergeGridView>
{
    private const string LogTag = "<color=#0377fc>[MergeGridController]</color>";

    private static readonly Vector2Int nowhere = new(-1, -1);

    private readonly Subscriptions subscriptions = new();
    private Vector2Int selectedGridPosition = nowhere;
    private bool isEndOfTheContent;
    private bool isStorageLocked;

    public MergeGrid MergeGrid { get; } = new();

    /// <summary>Only one chest unlocks at a time.</summary>
    public bool IsChestOnGridUnlocking => MergeGrid.Tiles.Cast<TileController>().Any(tile => tile.Item.IsChestUnlocking);

    public ItemStorageManager? ItemStorageManager { get; set; }

    /// <summary>Whether the board is shown, so that pictures are worth loading ahead.</summary>
    public bool IsShown { get; init; }

    private Vector2Int mergeGridSize => Model.GridSize;

    public override void Initialize(MergeGridModel model)
    {
        base.Initialize(model);
        MergeGrid.SetupGrid(model.TileModel, model.GridSize);

        subscriptions.Add<MergeGridViewEnabledEvent>(OnViewEnabled);
        subscriptions.Add<MergeItemCollisionEvent>(OnItemDropped);
        subscriptions.Add<MergeItemHoverEvent>(OnItemHover);
        subscriptions.Add<MergeItemHoverEndEvent>(OnItemHoverEnd);
        subscriptions.Add<MergeItemTapEvent>(OnItemTapped);
        subscriptions.Add<MergeItemPointerUpEvent>(OnPointerUp);
        subscriptions.Add<MergeItemSelectedEvent>(OnSelected);
        subscriptions.Add<MergeItemDeselectEvent>(OnDeselect);
        subscriptions.Add<MergeGridRemoveItemEvent>(OnRemoveItem);
        subscriptions.Add<MergeGridUpdateRequestEvent>(e => TellUpdate(e.ForceTaskStatusToRefresh));
        subscriptions.Add<MergeItemAutoSpawnEvent>(e => SpawnAutoProducerItem(e.Item));
        subscriptions.Add<MergeItemInventorySpawnEvent>(OnInventorySpawn);
        subscriptions.Add<GiftTapEvent>(e => TransferGiftFromTopOfQueueToGrid(e.GiftController, allowBoardFullPopUp: true));
        subscriptions.Add<ItemStorageTapEvent>(e => GetItemFromStorageToGrid(e.ItemIndex, allowBoardFullPopUp: true));
        subscriptions.Add<MergeGridBubbleBurstEvent>(OnBubbleBurst);
        subscriptions.Add<DebugLockTileEvent>(e => MergeGrid.GetTile(0, 0)?.UpdateTileStatus(e.IsLock ? TileStatus.LOCKED : TileStatus.DEFAULT));
        subscriptions.Add<MergeItemInfoActionEvent>(OnInfoAction);
        subscriptions.Add<MergePlayerInactiveEvent>(_ => FindMatchOnGrid());
        subscriptions.Add<MergeGridGetTileAtPositionEvent>(e => e.Callback(MergeGrid.GetTile(e.GridPosition)));
        subscriptions.Add<MergeGridFindMatchingItemControllerEvent>(OnFindMatchingItem);
        subscriptions.Add<MergeGridRequestChestUnlockEvent>(OnRequestChestUnlock);
        subscriptions.Add<MergeGridReplaceAllItemsOfMergeTreeEvent>(OnReplaceMergeTree);
        subscriptions.Add<MergeGridInfoRequestEvent>(e => e.CallBack(MergeGrid));
        subscriptions.Add<CoreSetEndOfContentReachedEvent>(e => isEndOfTheContent = e.IsEndOfTheContent);
        subscriptions.Add<MergeGridSetAllItemsInteractable>(OnSetAllItemsInteractable);
        subscriptions.Add<FinishSpeedupOrDecodeEvent>(OnFinishSpeedupOrDecode);
        subscriptions.Add<ItemStorageSetLockedEvent>(e => isStorageLocked = e.IsLocked);
        subscriptions.Add<ShowRewardedAdUnitEvent>(_ => SetBubblesPoppable(false));
        subscriptions.Add<RewardedAdCompletedEvent>(_ => SetBubblesPoppable(true));
        subscriptions.Add<RewardedAdHiddenEvent>(_ => SetBubblesPoppable(true));
    }

    public override void BindView(MergeGridView view)
    {
        base.BindView(view);
        foreach (var tile in MergeGrid.Tiles)
            view.SpawnTileOnGrid(Model.TileModel.GridTileAsset, tile.BindView, tile.GridPosition);
        TellUpdate();
        EventManager.TriggerEvent(new MergeGridViewInstantiated());
    }

    public void Destroy()
    {
        MergeGrid.DestroyGrid();
        subscriptions.End();
    }

    /// <summary>Lays out a saved board, or the starting board when there is none.</summary>
    public void LoadItemsOnGrid(MergeGridState? saveData, DeprecationMap? deprecations)
    {
        foreach (var tile in MergeGrid.Tiles)
            tile.Item.Clear(resetStartPosition: true);

        if (saveData is not { col.Count: > 0 })
            saveData = GetStartingGrid()?.data;
        if (saveData is null)
            FillWithFirstItems();
        else
            LoadGrid(saveData, deprecations);
        TellUpdate();
    }

    private MergeGridDefinition? GetStartingGrid()
    {
        if (Model is { StartingGrid: not null, DevStartingGrid: { } development } && PrefsUtil.GetBool(PrefsUtil.DEV_STORY))
        {
            Log.Info($"{LogTag} Load Development Grid");
            return development;
        }

        if (Model.StartingGrid is not null)
            Log.Info($"{LogTag} Load Starting Grid");
        return Model.StartingGrid;
    }

    private void FillWithFirstItems()
    {
        var trees = Model.AvailableMergeTrees;
        var first = Model.DefaultMergeTreeId.Length > 0 ? Model.GetMergeTree(Model.DefaultMergeTreeId) : null;
        foreach (var tile in MergeGrid.Tiles)
            tile.SetItem((first ?? Chance.Pick(trees)).GetMergeItemByLevel(1));
    }

    private void LoadGrid(MergeGridState state, DeprecationMap? deprecations)
    {
        if (deprecations is null)
            Log.Warning($"{LogTag} Deprecation map is null! This means missing items will not be replaced with valid fallbacks!");

        foreach (var tile in MergeGrid.Tiles)
        {
            var (x, y) = tile.GridPosition;
            if (x >= state.col.Count || y >= state.col[x].Row.Count)
                continue;

            var saved = state.col[x].Row[y];
            try
            {
                LoadTile(tile, saved, deprecations);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, $"Tile {tile.GridPosition}");
                tile.KeepUnreadable(saved);
            }
        }
    }

    private void LoadTile(TileController tile, TileState saved, DeprecationMap? deprecations)
    {
        if (saved.Item is not { MergeTreeId: { Length: > 0 } treeId } savedItem)
        {
            tile.Configure(saved, null);
            return;
        }

        var id = new ItemID(treeId, savedItem.Level);
        var item = deprecations is not null ? deprecations.GetItem(Model.MergeTreeModelList, id)
            : Model.MergeTreeModelList.TryGetMergeItem(id, out var found) ? found : null;
        if (item is null)
        {
            ShowInvalidItem(id);
            // The stand-in is not saved: a covered tile would be empty after a restart, and nothing could open it.
            saved = new TileState { Item = savedItem, TileStatus = TileStatus.DEFAULT };
            item = Model.MissingItemModel;
        }

        if (item is { IsGenerator: true } && Model.MergeTreeModelList.TryGetTree(treeId, out var tree))
            PreloadSpritesFromMergeTree(tree);
        tile.Configure(saved, item);
    }

    private static void ShowInvalidItem(ItemID id)
    {
        var text = $"Merge item is not valid. {id}";
        Log.Error(text);
        EventManager.TriggerEvent(new PopupShowEvent(title: "Error!", id: $"merge_item_data_error_{id.MergeTreeId}", description: text));
    }

    private void PreloadSpritesFromMergeTree(MergeTreeModel tree)
    {
        if (!IsShown)
            return;
        foreach (var item in tree.MergeItems)
            _ = Assets.LoadAsync<Sprite>(item.SpriteAssetKey);
    }

    /// <summary>Loads the pictures of all that a generator can give.</summary>
    private void PreloadSpritesFromGeneratorItemModel(ItemModel generator)
    {
        foreach (var treeId in generator.GeneratorDropTable?.GetMergeTreeIDs().Distinct() ?? [])
        {
            if (Model.MergeTreeModelList.TryGetTree(treeId, out var tree))
                PreloadSpritesFromMergeTree(tree);
        }
    }

    private void OnViewEnabled(MergeGridViewEnabledEvent e)
    {
        if (ItemStorageManager is not { } storage)
            return;
        AnalyticsService.Current.TrackOpenMergeBoard(
            space_count: MergeGrid.Tiles.Length,
            empty_space_count: MergeGrid.GetEmptyTilesCount(),
            generator_count: MergeGrid.GetGeneratorTilesCount(false, false),
            empty_generator_count: MergeGrid.GetGeneratorTilesCount(true, false),
            empty_storage_space_count: storage.GetEmptySlotsCount());
    }

    private void OnSetAllItemsInteractable(MergeGridSetAllItemsInteractable e)
    {
        foreach (var tile in MergeGrid.Tiles)
        {
            if (!tile.IsDefault || tile.IsEmpty || tile.Item.View is not { } view)
                continue;
            view.CanDrag = view.IsAllowedToMergeAndSwap = view.AllowTap = e.InteractableState;
            if (e.InteractableState)
                view.CanOnlyMerge = false;
        }
    }

    private static void SetBubblesPoppable(bool canPop) => EventManager.TriggerEvent(new MergeToggleBubblesPoppableEvent(canPop));

    private void TellUpdate(bool forceTaskStatusToRefresh = false) =>
        EventManager.TriggerEvent(new MergeGridUpdatedEvent(MergeGrid, forceTaskStatusToRefresh));

    private void TellNewItem(ItemModel item) => EventManager.TriggerEvent(new MergeGridUpdatedEvent(MergeGrid, newItem: item));
}
