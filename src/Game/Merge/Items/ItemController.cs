namespace Drennic.Merge;

/// <summary>
/// The item of one tile, for as long as the tile lives: what it has beyond its definition, and its timers.
/// An empty tile has an item without a <see cref="Model"/>.
/// </summary>
public sealed partial class ItemController : Controller<ItemModel, ItemView>
{
    public new ItemModel? Model => base.Model;

    public Vector2Int GridPosition { get; set; }

    /// <summary>What a producer can give before it must refill, or what is left in a chest or box.</summary>
    public int ProducedItemsCount { get; private set; }

    /// <summary>What an automatic producer still gives by itself.</summary>
    public int AutoProductionItemsCount { get; private set; }

    public ChestUnlockingStatus ChestUnlockStatus { get; set; }

    /// <summary>A copy in a bubble, which bursts unless it is freed.</summary>
    public bool IsBubble { get; private set; }

    /// <summary>The next item from this producer is the best of its drop table.</summary>
    public bool ProducerForceBestItem { get; set; }

    /// <summary>The refill of a producer, or the unlocking of a chest.</summary>
    public Operation? ItemGenerationOp { get; private set; }

    /// <summary>The rhythm of an automatic producer.</summary>
    public Operation? AutoItemGenOp { get; private set; }

    public Operation? BubbleBurstOp { get; private set; }

    public bool IsEmpty => Model is null;

    public string? ItemName => Model?.ItemName;

    public bool IsResource => Model is { TypeOfItem: ItemType.Resource };

    public bool HasProducedItems => ProducedItemsCount > 0;

    public bool HasAutoProducedItems => AutoProductionItemsCount > 0;

    public bool IsChestUnlocking => Model is { IsChest: true } && ChestUnlockStatus == ChestUnlockingStatus.ChestStatusUnlocking;

    public bool IsChestUnlocked => Model is { IsChest: true } && ChestUnlockStatus == ChestUnlockingStatus.ChestStatusUnlocked;

    public bool UsesGeneratorBackground => Model is { IsGenerator: true };

    private static TimeSpan BubbleTime => TimeSpan.FromSeconds(MergeGameConfig.Current.BubbleBurstTimeSeconds);

    /// <summary>Sets the item up after its definition was given.</summary>
    /// <param name="data">A saved or carried-over state; null for a new item.</param>
    /// <param name="tileOfOrigin">Where the item comes flying from, if it does.</param>
    /// <param name="tileStatus">The status of the own tile.</param>
    public void Configure(ItemState? data, TileController? tileOfOrigin, TileStatus tileStatus)
    {
        if (Model is not { } item)
            return;

        StopTimers();
        if (data is not null)
            LoadStateData(item, data);
        EventManager.TriggerEvent(new MergeItemSpawnEvent(this));

        if (item.IsGenerator)
            PrepareGenerator(item, isNew: data is null);
        if (IsBubble)
            BubbleBurstOp ??= StartTimer($"{item.ItemName} bubble", BubbleTime, false, OnBubbleBurst);
        ConfigureView(tileOfOrigin, tileStatus);
    }

    private void PrepareGenerator(ItemModel item, bool isNew)
    {
        switch (item.GeneratorType)
        {
            case GeneratorType.Producer when !HasProducedItems && ItemGenerationOp is null:
                StartRefill(item);
                ProducedItemsCount = item.GeneratorMax;
                break;

            case GeneratorType.Chest:
                if (IsChestUnlocking)
                    ItemGenerationOp ??= StartTimer(item.ItemName, TimeSpan.FromSeconds(item.ChestUnlockSeconds), false, OnChestUnlocked);
                EventManager.TriggerEvent(new MergeGridChestSpawnEvent(this));
                break;

            case GeneratorType.AutoProducer:
                // If the stock is empty, it waits for the refill, unless there is none.
                if (isNew || AutoItemGenOp is null && (HasAutoProducedItems || ItemGenerationOp is null))
                    StartAutoItemGenerationOperation(item);
                break;

            case GeneratorType.Box or GeneratorType.TemporaryGenerator when !HasProducedItems:
                ProducedItemsCount = item.GeneratorMax;
                break;
        }
    }

    /// <summary>The complete state of the item, for saving it or moving it to another tile.</summary>
    public ItemState SaveStateData()
    {
        var data = new ItemState { Position = GridPosition, IsBubble = IsBubble };
        if (Model is not { } item)
            return data;

        data.MergeTreeId = item.MergeTreeID;
        data.Level = item.Level;
        if (item.IsGenerator)
        {
            data.ProductionItemsCount = ProducedItemsCount;
            data.AutoProductionItemsCount = AutoProductionItemsCount;
            data.ItemGenOp = Store(ItemGenerationOp);
            data.AutoItemGenOp = Store(AutoItemGenOp);
            data.ChestUnlockingStatus = ChestUnlockStatus;
        }

        if (IsBubble)
            data.BubbleBurstOp = Store(BubbleBurstOp);
        return data;
    }

    private void LoadStateData(ItemModel item, ItemState state)
    {
        IsBubble = state.IsBubble;
        if (item.IsGenerator)
        {
            ProducedItemsCount = state.ProductionItemsCount;
            AutoProductionItemsCount = state.AutoProductionItemsCount;
            if (item.IsChest)
                ChestUnlockStatus = state.ChestUnlockingStatus;
            if (state.ItemGenOp is { IsValid: true } generation)
                CatchUp(item, generation);
            // Without a duration it would end again and again within one frame. Then a new one begins.
            if (state.AutoItemGenOp is { IsValid: true, Duration: > 0 } automatic)
                AutoItemGenOp = ResumeTimer(automatic, OnItemAutoGeneration);
        }

        if (IsBubble && state.BubbleBurstOp is { IsValid: true } burst)
            BubbleBurstOp = ResumeTimer(burst, OnBubbleBurst);
    }

    /// <summary>Updates a refill or an unlocking with the time that has passed while the game was closed.</summary>
    private void CatchUp(ItemModel item, OperationState saved)
    {
        var cycles = OperationScheduler.CyclesSinceStartTime(saved);
        if (item.IsChest)
        {
            if (!IsChestUnlocking)
                return;
            if (cycles == 0)
            {
                ItemGenerationOp = ResumeTimer(saved, OnChestUnlocked);
                return;
            }

            ChestUnlockStatus = ChestUnlockingStatus.ChestStatusUnlocked;
            ProducedItemsCount = item.GeneratorMax;
        }
        else if (cycles == 0)
        {
            ItemGenerationOp = ResumeTimer(saved, OnItemGeneration);
        }
        else
        {
            ProducedItemsCount = (int)Math.Min(item.GeneratorMax, ProducedItemsCount + item.ProductionRate * (double)cycles);
        }
    }

    /// <summary>Leaves the tile empty.</summary>
    public void Clear(bool resetStartPosition)
    {
        Initialize(null!);
        IsBubble = false;
        StopTimers();
        ChestUnlockStatus = ChestUnlockingStatus.ChestStatusLocked;
        ProducedItemsCount = 0;
        AutoProductionItemsCount = 0;
        View?.Clear(resetStartPosition);
        View?.StopHexParticleEffect();
    }

    private static Operation StartTimer(string id, TimeSpan duration, bool recurring, Action onComplete) =>
        ResumeTimer(new OperationState(id, SimulationTime.Time, duration.Ticks, recurring), onComplete);

    private static Operation ResumeTimer(OperationState saved, Action onComplete)
    {
        var timer = new Operation(saved);
        timer.OnComplete += onComplete;
        return timer;
    }

    private static OperationState? Store(Operation? timer) => timer is null ? null : new OperationState(timer);

    private void StopTimers()
    {
        StopGenerationTimer();
        StopAutomaticTimer();
        StopBubbleTimer();
    }

    private void StopGenerationTimer()
    {
        ItemGenerationOp?.Destroy();
        ItemGenerationOp = null;
    }

    private void StopAutomaticTimer()
    {
        AutoItemGenOp?.Destroy();
        AutoItemGenOp = null;
    }

    private void StopBubbleTimer()
    {
        BubbleBurstOp?.Destroy();
        BubbleBurstOp = null;
    }
}
