namespace Nimbara.Simulator;

public sealed class CollectResource : BoardTask
{
    protected override BehaviourStatus OnUpdate() => Told(Board.CollectRandomResource());
}

public sealed class FillAllGenerators : BoardTask
{
    protected override BehaviourStatus OnUpdate() => Told(Board.FillAllGenerators());
}

public sealed class GetGiftFromQueue : BoardTask
{
    public SharedGiftController GiftController { get; set; } = null!;

    protected override BehaviourStatus OnUpdate() => Told(Board.TransferGiftFromTopOfQueueToGrid(GiftController.Value!, allowBoardFullPopUp: false));
}

/// <summary>Buys the first bubble that it can pay for.</summary>
public sealed class BuyBubble : BoardTask
{
    protected override BehaviourStatus OnUpdate()
    {
        var balance = CurrencyManager.BalanceOf(CurrencyType.PREMIUM);
        if (Board.GetAllBubbleTiles().Find(tile => tile.Item.Model!.BubbleCost <= balance)?.Item is not { } bubble)
            return BehaviourStatus.Failure;
        bubble.BuyBubble();
        Log.Info($"Simulation - bubble bought {bubble.Model!.ItemName}");
        return BehaviourStatus.Success;
    }
}

/// <summary>Merges two items on the board, or else takes something from the storage that can be merged.</summary>
public sealed class MergeMatchingItems : WantingTask
{
    public bool AvoidItemsRequiredByTasks { get; set; }

    protected override BehaviourStatus OnUpdate()
    {
        if (Board.MergePairOfMatchingItems(AvoidItemsRequiredByTasks ? [.. WantedByTasks] : []))
            return BehaviourStatus.Success;
        // A copy, because taking an item out changes the list.
        foreach (var item in Storage.GetStoredItems().Where(item => !item.IsMaxLevel).ToList())
        {
            if (Board.GetMatchingTileOnGrid(item, allowLockedItem: true) is not null ? Take(item) : TakePair(item))
                return BehaviourStatus.Success;
        }

        return BehaviourStatus.Failure;
    }

    private bool TakePair(ItemModel item) =>
        Board.MergeGrid.GetEmptyTilesCount() >= 2 && Storage.GetStoredItems().Count(item.Equals) >= 2 && Take(item) && Take(item);

    private bool Take(ItemModel item) =>
        Storage.GetStoredItems().ToList().IndexOf(item) is >= 0 and var index && Board.GetItemFromStorageToGrid(index, allowBoardFullPopUp: false);
}

/// <summary>Makes room by selling an item that nobody asks for.</summary>
public sealed class SellItem : WantingTask
{
    public bool onlyAllowMaxLevelItem { get; set; } = true;

    protected override BehaviourStatus OnUpdate()
    {
        var kept = new HashSet<ItemModel>();
        // Keeps one of each item that is asked for.
        var sellable = OpenItems.Select(tile => tile.Item)
            .Where(item => !item.IsBubble && IsForSale(item.Model!) && (!IsWanted(item.Model!) || !kept.Add(item.Model!)))
            .ToList();
        if (sellable.Count > 0)
        {
            Chance.Pick(sellable).SellItem();
            return BehaviourStatus.Success;
        }

        var stored = Storage.GetStoredItems().ToList();
        var index = stored.FindIndex(item => IsForSale(item) && (kept.Contains(item) || !IsWanted(item)));
        return Told(index >= 0 && Board.GetItemFromStorageToGrid(index, allowBoardFullPopUp: false));
    }

    private bool IsForSale(ItemModel item) =>
        item is { IsProducer: false, IsTempGen: false, IsSellable: true } && (!onlyAllowMaxLevelItem || item.IsMaxLevel);
}

/// <summary>Makes room by storing the best item that nobody asks for, in a new slot if necessary.</summary>
public sealed class SendItemToStorage : WantingTask
{
    protected override BehaviourStatus OnUpdate()
    {
        if (Storage.IsStorageFull)
        {
            EventManager.TriggerEvent(new ItemStorageAddSlotEvent());
            if (Storage.IsStorageFull)
                return BehaviourStatus.Failure;
            Log.Info($"Simulation - Unlocked 1 Storage Slot, new capacity: {Storage.CurrentStorageCapacity}");
        }

        var best = OpenItems.Where(tile => tile.Item is { IsBubble: false, Model.IsProducer: false } && !IsWanted(tile.Item.Model!))
            .MaxBy(tile => tile.Item.Model!.Level);
        if (best is null || !Storage.AddItem(best.Item))
            return BehaviourStatus.Failure;
        best.MoveItemToStorage();
        EventManager.TriggerEvent(new MergeGridUpdatedEvent(Board.MergeGrid));
        EventManager.TriggerEvent(new MergeSaveGridEvent(0));
        return BehaviourStatus.Success;
    }
}
