namespace Drennic.Events;

/// <summary>Asks for the items that the active merge tasks require; answered at once.</summary>
public sealed class GetAllTaskItemsRequestEvent(Action<List<ItemModel>> callback) : MergeGameEvent
{
    public Action<List<ItemModel>> Callback { get; set; } = callback;
}

/// <summary>Tells which items the tasks need, by item id; true where the board has them.</summary>
public sealed class UpdateTaskItemsOnGrid(Dictionary<string, bool> requiredItemStatus) : MergeGameEvent
{
    public Dictionary<string, bool> RequiredItemStatus { get; set; } = requiredItemStatus;
}

/// <summary>Shows or hides the merge task bar.</summary>
public sealed class SetMergeTaskVisibilityEvent(bool isVisible) : MergeGameEvent
{
    public bool IsVisible { get; set; } = isVisible;
}

/// <summary>A task card began or ended to be claimed.</summary>
public sealed class MergeSetTaskViewBeingClaimedEvent(bool taskBeingClaimed) : MergeGameEvent
{
    public bool TaskBeingClaimed { get; } = taskBeingClaimed;
}

/// <summary>Makes every board item interactable or not.</summary>
public sealed class MergeGridSetAllItemsInteractable(bool interactableState) : MergeGameEvent
{
    public bool InteractableState { get; set; } = interactableState;
}

/// <summary>Allows or forbids selling items from the item information panel.</summary>
public sealed class MergeSetItemsSellableEvent(bool canSell) : MergeGameEvent
{
    public bool CanSell { get; } = canSell;
}

/// <summary>Lets producers run out of stock or keeps them full.</summary>
public sealed class MergeSetProducersCanRunOutEvent(bool producersCanRunOut) : MergeGameEvent
{
    public bool ProducersCanRunOut { get; } = producersCanRunOut;
}

/// <summary>Lets bubbles burst or not.</summary>
public sealed class MergeToggleBubblesPoppableEvent(bool bubblesCanPop) : MergeGameEvent
{
    public bool BubblesCanPop { get; } = bubblesCanPop;
}

/// <summary>Locks or unlocks the use of the item storage from the board.</summary>
public sealed class ItemStorageSetLockedEvent(bool isLocked) : MergeGameEvent
{
    public bool IsLocked { get; } = isLocked;
}

/// <summary>Shows or hides each item's level on the board.</summary>
public sealed class MergeShowLevelsEvent_DEBUG(bool show) : MergeGameEvent
{
    public bool Show { get; set; } = show;
}

/// <summary>Locks or unlocks the board's first tile.</summary>
public sealed class DebugLockTileEvent(bool isLock) : MergeGameEvent
{
    public bool IsLock { get; set; } = isLock;
}

/// <summary>Shows or hides the touch areas of the board's items.</summary>
public sealed class DebugShowMergeCollider(bool show = false) : MergeGameEvent
{
    public bool Show { get; set; } = show;
}
