namespace Drennic.Merge;

/// <summary>A saved item, on a tile or in the storage.</summary>
public sealed class ItemState
{
    public ItemState() { }

    public ItemState(V1.ItemStateData saved)
    {
        MergeTreeId = saved.MergeTreeId;
        Level = saved.Level;
        Position = saved.Position is null ? default : (Vector2Int)saved.Position;
        ProductionItemsCount = saved.ProductionItemsCount;
        AutoProductionItemsCount = saved.AutoProductionItemsCount;
        ChestUnlockingStatus = (ChestUnlockingStatus)saved.ChestUnlockingStatus;
        ItemGenOp = new(saved.ItemGenOp);
        AutoItemGenOp = new(saved.AutoItemGenOp);
        BubbleBurstOp = new(saved.BubbleBurstOp);
        IsBubble = saved.IsBubble;
    }

    public string? MergeTreeId { get; set; }
    public int Level { get; set; }
    public Vector2Int Position { get; set; }

    /// <summary>What a producer or chest holds.</summary>
    public int ProductionItemsCount { get; set; }

    /// <summary>What a producer that works by itself holds.</summary>
    public int AutoProductionItemsCount { get; set; }

    public ChestUnlockingStatus ChestUnlockingStatus { get; set; }

    /// <summary>A producer's refill, or the unlocking of a chest.</summary>
    public OperationState? ItemGenOp { get; set; }

    public OperationState? AutoItemGenOp { get; set; }
    public OperationState? BubbleBurstOp { get; set; }
    public bool IsBubble { get; set; }
}
