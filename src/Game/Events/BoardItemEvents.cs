namespace Drennic.Events;

/// <summary>A dragged item was dropped on a tile.</summary>
public sealed class MergeItemCollisionEvent(ItemController item, Vector2Int gridPosition) : MergeGameEvent
{
    public ItemController Item { get; set; } = item;
    public Vector2Int GridPosition { get; set; } = gridPosition;
}

/// <summary>A dragged item hovers over a tile.</summary>
public sealed class MergeItemHoverEvent(ItemController item, Vector2Int gridPosition) : MergeGameEvent
{
    public ItemController Item { get; set; } = item;
    public Vector2Int GridPosition { get; set; } = gridPosition;
}

/// <summary>A dragged item left a tile.</summary>
public sealed class MergeItemHoverEndEvent(ItemController item, Vector2Int gridPosition) : MergeGameEvent
{
    public ItemController Item { get; set; } = item;
    public Vector2Int GridPosition { get; set; } = gridPosition;
}

/// <summary>The finger was lifted from a board item.</summary>
public sealed class MergeItemPointerUpEvent : MergeGameEvent;

/// <summary>A board item was tapped.</summary>
public sealed class MergeItemTapEvent(ItemController item) : MergeGameEvent
{
    public ItemController Item { get; set; } = item;
}

/// <summary>A board item became the selected item, or is to be selected.</summary>
public sealed class MergeItemSelectedEvent(ItemController item) : MergeGameEvent
{
    public ItemController Item { get; } = item;
}

/// <summary>The selection is cleared.</summary>
public sealed class MergeItemDeselectEvent : MergeGameEvent;

/// <summary>The player pressed a button of the item information panel.</summary>
public sealed class MergeItemInfoActionEvent(ItemController item, MergeItemInfoActionEvent.EventType evtType) : MergeGameEvent
{
    public enum EventType
    {
        Buy = 0,
        Sell = 1,
        Ad = 2,
    }

    public ItemController Item { get; set; } = item;
    public EventType EvtType { get; set; } = evtType;
}

/// <summary>Asks to show the merge tree of an item, given by its definition or by tree and level.</summary>
public sealed class MergeItemDisplayTreeEvent : MergeGameEvent
{
    public MergeItemDisplayTreeEvent(ItemModel model, bool isTask = false)
    {
        Model = model;
        IsTask = isTask;
    }

    public MergeItemDisplayTreeEvent(string mergeTreeId, int itemLevel, bool showItemProbability, bool isTask = false)
    {
        MergeTreeId = mergeTreeId;
        ItemLevel = itemLevel;
        ShowItemProbablity = showItemProbability;
        IsTask = isTask;
    }

    public ItemModel? Model { get; set; }
    public string? MergeTreeId { get; set; }
    public int ItemLevel { get; set; }

    /// <summary>Shows the odds with which producers drop the item.</summary>
    public bool ShowItemProbablity { get; }

    /// <summary>Opened from a task.</summary>
    public bool IsTask { get; }
}

/// <summary>The gift button was tapped: the board takes the top gift.</summary>
public sealed class GiftTapEvent(GiftController giftController) : MergeGameEvent
{
    public GiftController GiftController { get; set; } = giftController;
}

/// <summary>An item was produced onto the board.</summary>
public sealed class MergeItemSpawnEvent(ItemController item) : MergeGameEvent
{
    public ItemController Item { get; set; } = item;
}

/// <summary>A producer that works by itself has an item ready for the board.</summary>
public sealed class MergeItemAutoSpawnEvent(ItemController item) : MergeGameEvent
{
    public ItemController Item { get; set; } = item;
}

/// <summary>An item is about to arrive on a tile.</summary>
public sealed class MergeItemSpawnToGridEvent(Vector2Int gridPosition) : MergeGameEvent
{
    public Vector2Int GridPosition { get; set; } = gridPosition;
}

/// <summary>Asks a producer for one item, while it holds stock.</summary>
public sealed class MergeItemInventorySpawnEvent(ItemController item) : MergeGameEvent
{
    public ItemController Item { get; set; } = item;
}

/// <summary>Asks to take an item of this kind off the board, handed in for a task.</summary>
public sealed class MergeGridRemoveItemEvent(ItemModel item, MergeTaskController? associatedMergeTask = null) : MergeGameEvent
{
    public ItemModel Item { get; set; } = item;
    public MergeTaskController? AssociatedMergeTask { get; set; } = associatedMergeTask;
}

/// <summary>Asks to replace every board item of a merge tree.</summary>
public sealed class MergeGridReplaceAllItemsOfMergeTreeEvent(string mergeTreeToReplaceID, ItemModel replacementItem) : MergeGameEvent
{
    public MergeGridReplaceAllItemsOfMergeTreeEvent(MergeTreeModel mergeTreeToReplace, ItemModel replacementItem)
        : this(mergeTreeToReplace.MergeTreeID, replacementItem) { }

    public string MergeTreeToReplaceID { get; set; } = mergeTreeToReplaceID;
    public ItemModel ReplacementItem { get; set; } = replacementItem;
}
