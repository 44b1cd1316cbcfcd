namespace Drennic.Events;

/// <summary>Asks to lay out a saved board.</summary>
public sealed class MergeLoadGridEvent(MergeGridState saveData) : MergeGameEvent
{
    public MergeGridState SaveData { get; set; } = saveData;
}

/// <summary>Hands the board's merge trees and the map of retired items to the reward road.</summary>
public sealed class MergeGridSetupEvent(MergeTreeModelList availableMergeTrees, DeprecationMap deprecations) : MergeGameEvent
{
    public MergeTreeModelList AvailableMergeTrees { get; } = availableMergeTrees;
    public DeprecationMap Deprecations { get; } = deprecations;
}

/// <summary>Asks to save a board by its number.</summary>
public sealed class MergeSaveGridEvent(int gridId) : MergeGameEvent
{
    public int GridId { get; set; } = gridId;
}

/// <summary>Asks the merge grid manager to export its first board into the debug board list.</summary>
public sealed class MergeExportGridEvent : MergeGameEvent;

/// <summary>The board's view was created and bound.</summary>
public sealed class MergeGridViewInstantiated : MergeGameEvent;

/// <summary>The board's view became visible.</summary>
public sealed class MergeGridViewEnabledEvent : MergeGameEvent;

/// <summary>The board's view was hidden.</summary>
public sealed class MergeViewDisabledEvent : MergeGameEvent;

/// <summary>The board was scaled to fit the screen.</summary>
public sealed class MergeGridResizedEvent(float scale) : MergeGameEvent
{
    public float ScaleFactor { get; set; } = scale;
}

/// <summary>Asks for another <see cref="MergeGridUpdatedEvent"/>.</summary>
public sealed class MergeGridUpdateRequestEvent(bool forceTaskStatusToRefresh = false) : MergeGameEvent
{
    public bool ForceTaskStatusToRefresh { get; set; } = forceTaskStatusToRefresh;
}

/// <summary>The board changed, perhaps by a new item.</summary>
public sealed class MergeGridUpdatedEvent(MergeGrid mergeGrid, bool forceTaskStatusToRefresh = false) : MergeGameEvent
{
    public MergeGridUpdatedEvent(MergeGrid mergeGrid, ItemModel? newItem, bool forceTaskStatusToRefresh = false,
        bool newItemFromMerge = false, bool firstTimeCreated = false, ItemView? newItemView = null)
        : this(mergeGrid, forceTaskStatusToRefresh)
    {
        NewItem = newItem;
        NewItemFromMerge = newItemFromMerge;
        FirstTimeCreated = firstTimeCreated;
        NewItemView = newItemView;
    }

    public MergeGrid MergeGrid { get; set; } = mergeGrid;
    public ItemModel? NewItem { get; set; }
    public ItemView? NewItemView { get; set; }

    /// <summary>The player made the new item for the first time ever.</summary>
    public bool FirstTimeCreated { get; set; }

    public bool NewItemFromMerge { get; }

    /// <summary>Asks the merge tasks to check their status again.</summary>
    public bool ForceTaskStatusToRefresh { get; set; } = forceTaskStatusToRefresh;
}

/// <summary>Asks for the current board; answered at once.</summary>
public sealed class MergeGridInfoRequestEvent(MergeGridInfoRequestEvent.MergeGridInfoRequestEventHandler callBack) : MergeGameEvent
{
    public delegate void MergeGridInfoRequestEventHandler(MergeGrid mergeGrid);

    public MergeGridInfoRequestEventHandler CallBack { get; } = callBack;
}

/// <summary>Asks for a tile; answered at once, with null outside the board.</summary>
public sealed class MergeGridGetTileAtPositionEvent(Vector2Int gridPosition, Action<TileController?> callback) : MergeGameEvent
{
    public Vector2Int GridPosition { get; set; } = gridPosition;
    public Action<TileController?> Callback { get; set; } = callback;
}

/// <summary>Asks for an item that can merge with the given one; answered at once, and only when there is one.</summary>
public sealed class MergeGridFindMatchingItemControllerEvent(
    ItemController itemControllerToFindMatchFor,
    Action<ItemController> callbackIfFound) : MergeGameEvent
{
    public ItemController ItemControllerToFindMatchFor { get; set; } = itemControllerToFindMatchFor;
    public Action<ItemController> CallbackIfFound { get; set; } = callbackIfFound;
}

/// <summary>The player has been idle on the board: time for a hint.</summary>
public sealed class MergePlayerInactiveEvent : MergeGameEvent;

/// <summary>A mergeable pair was found.</summary>
public sealed class MergeGridMatchFoundEvent(MatchingTiles matchingTiles) : MergeGameEvent
{
    public MatchingTiles MatchingTiles { get; set; } = matchingTiles;
}

/// <summary>No mergeable pair is on the board.</summary>
public sealed class MergeGridMatchNotFoundEvent(MergeGrid mergeGrid) : MergeGameEvent
{
    public MergeGrid MergeGrid { get; } = mergeGrid;
}

/// <summary>An item found no free tile: the board is full.</summary>
public sealed class MergeGridFullEvent : MergeGameEvent;

/// <summary>A resource item lies on the board, at this place in the world.</summary>
public sealed class MergeGridResourceItemFoundEvent(Vector3 tilePosition) : MergeGameEvent
{
    public Vector3 TilePosition { get; set; } = tilePosition;
}
