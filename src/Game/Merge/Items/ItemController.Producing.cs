namespace Drennic.Merge;

// The stock of generators, and everything with a timer.
public sealed partial class ItemController
{
    /// <summary>If a bubble may not burst yet, it tries again after so many seconds.</summary>
    private const float BubblePopRecheckDelay = 5;

    private bool producersCanRunOut = true;
    private bool bubbleCanPop = true;

    /// <summary>The premium price of finishing the running refill or unlocking.</summary>
    public int AdaptiveGeneratorSpeedCost => Model is not { } item ? 0
        : ItemGenerationOp?.PremiumCost(item.GeneratorSpeedCost) ?? item.GeneratorSpeedCost;

    /// <summary>The board took an item from a producer.</summary>
    public void DecrementProducedItemCount()
    {
        if (Model is not { } item)
            return;

        if (ItemGenerationOp is null)
            StartRefill(item);
        var previous = ProducedItemsCount;
        if (HasProducedItems && producersCanRunOut)
        {
            ProducedItemsCount--;
            AutoProductionItemsCount = Math.Max(0, AutoProductionItemsCount - 1);
        }

        if (!item.IsAutoProducer)
            ShowCooldownTimer();
        TellStock(previous);
    }

    /// <summary>The board took an item from a chest, a box or a temporary generator; with the last one it is gone.</summary>
    public void DecrementChestItemCount()
    {
        if (HasProducedItems)
            ProducedItemsCount--;
        if (HasProducedItems)
            return;
        Clear(resetStartPosition: true);
        EventManager.TriggerEvent(new MergeItemDeselectEvent());
    }

    /// <summary>Refills a producer at once.</summary>
    public void FillGenerator()
    {
        if (Model is not { IsTypeOfProducer: true } item)
            return;

        var previous = ProducedItemsCount;
        ProducedItemsCount = item.GeneratorMax;
        StopGenerationTimer();
        if (item.IsAutoProducer)
            StartAutoItemGenerationOperation(item);
        ShowEnergyIcon(!item.DoesNotRequireEnergy);
        PlayProducerReadyEffectIfNeeded();
        TellStock(previous);
    }

    private void StartRefill(ItemModel item) => ItemGenerationOp =
        StartTimer(item.ItemName, TimeSpan.FromMilliseconds(item.ProducerCooldownMilliseconds), true, OnItemGeneration);

    private void OnItemGeneration()
    {
        if (Model is not { } item)
            return;

        var previous = ProducedItemsCount;
        ProducedItemsCount = Math.Min(item.GeneratorMax, ProducedItemsCount + item.ProductionRate);
        if (ProducedItemsCount == item.GeneratorMax)
            StopGenerationTimer();
        AutoProductionItemsCount = item.GeneratorMax;
        TellStock(previous);
        if (item.IsAutoProducer)
            StartAutoItemGenerationOperation(item);
        ShowEnergyIcon(!item.DoesNotRequireEnergy);
    }

    private void TellStock(int previous) =>
        EventManager.TriggerEvent(new MergeGridProducerUpdateEvent(previous, ProducedItemsCount, ProducerReplenishTime()));

    /// <summary>When the producer is full again, counted in whole cycles; null when nothing refills.</summary>
    private DateTime? ProducerReplenishTime()
    {
        if (ItemGenerationOp is not { } refill || Model is not { } item)
            return null;
        var cycles = item.ProductionRate == 0 ? 0 : (item.GeneratorMax - ProducedItemsCount) / item.ProductionRate;
        return Clock.Now.AddMilliseconds((double)item.ProducerCooldownMilliseconds * cycles) - refill.Elapsed;
    }

    /// <summary>Starts to produce items automatically, with a full stock.</summary>
    private void StartAutoItemGenerationOperation(ItemModel item)
    {
        StopAutomaticTimer();
        var rhythm = TimeSpan.FromMilliseconds(MergeGameConfig.Current.AutoGeneratorTimeInMilliseconds);
        AutoItemGenOp = StartTimer(item.ItemName, rhythm, true, OnItemAutoGeneration);
        ProducedItemsCount = item.GeneratorMax;
        AutoProductionItemsCount = item.GeneratorMax;
    }

    private void OnItemAutoGeneration()
    {
        if (!HasAutoProducedItems)
        {
            StopAutomaticTimer();
            ShowCooldownTimer();
        }
        else
        {
            var previous = AutoProductionItemsCount;
            EventManager.TriggerEvent(new MergeItemAutoSpawnEvent(this));
            // There is no room for an item. After a long absence, there may be a million periods to catch up on, so start again from now.
            if (AutoProductionItemsCount == previous)
                AutoItemGenOp?.ResetTimer();
        }

        ShowEnergyIcon(false);
    }

    /// <returns>Whether the chest is unlocking now, or unlocked at once.</returns>
    public bool ChestUnlockStart()
    {
        if (Model is not { IsChest: true } item)
        {
            Log.Warning("Unlock chest called on non-chest item");
            return false;
        }

        if (item.ChestUnlockSeconds <= 0)
        {
            OnChestUnlocked();
            return true;
        }

        StopGenerationTimer();
        var duration = TimeSpan.FromSeconds(item.ChestUnlockSeconds);
        ItemGenerationOp = StartTimer(item.ItemName, duration, false, OnChestUnlocked);
        ChestUnlockStatus = ChestUnlockingStatus.ChestStatusUnlocking;
        View?.StartCooldownTimer(item.ChestUnlockSeconds, 0);
        EventManager.TriggerEvent(new MergeGridChestUnlockStartEvent(Clock.Now + duration));
        return true;
    }

    /// <summary>The time has passed, or the player has paid.</summary>
    public void OnChestUnlocked()
    {
        if (Model is not { IsChest: true } item)
        {
            Log.Warning("Chest unlocked event triggered on non-chest item");
            return;
        }

        StopGenerationTimer();
        ProducedItemsCount = item.GeneratorMax;
        ChestUnlockStatus = ChestUnlockingStatus.ChestStatusUnlocked;
        EventManager.TriggerEvent(new MergeGridChestUnlockedEvent());
        if (View is null)
        {
            Log.Warning("Unable to display chest unlock.");
            return;
        }

        View.StopCooldownTimer();
        View.ShowChestUnlockedEffect();
        View.PlayChestUnlockedAudio();
        View.RenderItemBackground(View.GeneratorBackground, true);
    }

    private void OnBubbleBurst()
    {
        if (bubbleCanPop)
        {
            EventManager.TriggerEvent(new MergeGridBubbleBurstEvent(this));
            return;
        }

        var over = BubbleBurstOp!;
        var longer = over.Duration + TimeSpan.FromSeconds(BubblePopRecheckDelay);
        BubbleBurstOp = ResumeTimer(new OperationState(over.Id, over.StartTime, longer.Ticks, false), OnBubbleBurst);
    }

    /// <summary>Restarts the bubble's timer with this time.</summary>
    public void KeepBubble(TimeSpan time)
    {
        if (!IsBubble)
            return;
        StopBubbleTimer();
        BubbleBurstOp = StartTimer($"{ItemName} bubble", time, false, OnBubbleBurst);
    }

    public void BuyBubble()
    {
        if (Model is not { } item)
            return;
        EventManager.TriggerEvent(new MergeGridBuyBubbleEvent(item.BubbleCost, paid =>
        {
            if (paid)
                FreeBubble();
        }));
    }

    /// <summary>Makes the item in the bubble an ordinary one.</summary>
    public void FreeBubble()
    {
        StopBubbleTimer();
        View?.HideBubbleEffect();
        IsBubble = false;
        EventManager.TriggerEvent(new MergeSaveGridEvent(0));
    }

    public void SellItem()
    {
        if (Model is not { } item)
            return;
        if (item.SellReward is { } reward)
            EventManager.TriggerEvent(new RewardEvent(reward));
        Clear(resetStartPosition: true);
    }
}
