namespace Drennic.Events;

/// <summary>Asks the item storage to open, after some seconds if wanted.</summary>
public sealed class ShowItemStorageEvent(float delay = 0) : MergeGameEvent
{
    public float Delay { get; set; } = delay;
}

/// <summary>Asks the item storage to close.</summary>
public sealed class HideItemStorageEvent : MergeGameEvent;

/// <summary>The storage pop-up opened.</summary>
public sealed class ItemStorageShownEvent : MergeGameEvent;

/// <summary>The storage pop-up closed.</summary>
public sealed class ItemStorageHiddenEvent : MergeGameEvent;

/// <summary>A storage slot was tapped: the board takes its item.</summary>
public sealed class ItemStorageTapEvent(int index) : MergeGameEvent
{
    public int ItemIndex { get; set; } = index;
}

/// <summary>Buys one more storage slot; the callback comes only when it was added.</summary>
public sealed class ItemStorageAddSlotEvent(bool showPopUpIfPurchaseFails = false, Action? callback = null) : MergeGameEvent
{
    public bool ShowPopUpIfPurchaseFails { get; set; } = showPopUpIfPurchaseFails;
    public Action? CallBack { get; } = callback;
}

/// <summary>A dragged item hovers over the storage button; null once it has left.</summary>
public sealed class ItemHoverOnStorageEvent(ItemView? item) : MergeGameEvent
{
    public ItemView? Item { get; set; } = item;
}

/// <summary>A dragged item was dropped into the storage.</summary>
public sealed class ItemMovedToStorageEvent(ItemView item) : MergeGameEvent
{
    public ItemView Item { get; set; } = item;
}

/// <summary>An item was taken out of the storage.</summary>
public sealed class ItemRetrievedFromStorageEvent(ItemController item) : MergeGameEvent
{
    public ItemController Item { get; set; } = item;
}
