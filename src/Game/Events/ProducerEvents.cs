namespace Drennic.Events;

/// <summary>A producer ran out of stock.</summary>
public sealed class MergeGridProducerEmptyEvent(ItemController itemController) : MergeGameEvent
{
    public ItemController ItemController { get; set; } = itemController;
}

/// <summary>A producer's stock changed; it may refill at a time.</summary>
public sealed class MergeGridProducerUpdateEvent(int prevCount, int currentCount, DateTime? replenishTime) : MergeGameEvent
{
    public int PreviousCount { get; set; } = prevCount;
    public int CurrentCount { get; set; } = currentCount;
    public DateTime? ReplenishTime { get; set; } = replenishTime;
}

/// <summary>A chest appeared on the board.</summary>
public sealed class MergeGridChestSpawnEvent(ItemController item) : MergeGameEvent
{
    public ItemController Item { get; set; } = item;
}

/// <summary>Asks to start unlocking a chest.</summary>
public sealed class MergeGridRequestChestUnlockEvent(ItemController itemController) : MergeGameEvent
{
    public ItemController ItemController { get; set; } = itemController;
}

/// <summary>A chest started unlocking, until the given time.</summary>
public sealed class MergeGridChestUnlockStartEvent(DateTime? unlockTime) : MergeGameEvent
{
    public DateTime? UnlockTime { get; set; } = unlockTime;
}

/// <summary>A chest finished unlocking.</summary>
public sealed class MergeGridChestUnlockedEvent : MergeGameEvent;

/// <summary>A bubble item appeared.</summary>
public sealed class MergeGridBubbleSpawnedEvent(ItemController itemController) : MergeGameEvent
{
    public ItemController ItemController { get; set; } = itemController;
}

public sealed class MergeGridBubbleBurstEvent(ItemController itemController) : MergeGameEvent
{
    public ItemController ItemController { get; set; } = itemController;
}

/// <summary>Asks to pay premium currency for a bubble; answered at once with whether it was paid.</summary>
public sealed class MergeGridBuyBubbleEvent(int purchaseAmount, Action<bool>? onTransactionComplete) : MergeGameEvent
{
    public int PurchaseAmount { get; } = purchaseAmount;
    public Action<bool>? OnTransactionComplete { get; } = onTransactionComplete;
}
