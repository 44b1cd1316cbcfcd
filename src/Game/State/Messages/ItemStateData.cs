/*
 * Holds the saved form of one merge item, including its production counts, chest status and timed
 * operations. The copying constructor fills it from a live item, while the empty one serves the
 * deserializer. The board and the storage both rebuild their live items from this message.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Nimbara.Generated.V1;

/// <summary>A merge item, on a tile or in the storage.</summary>
[ProtoContract]
public sealed class ItemStateData : Extensible
{
    public ItemStateData() { }

    /// <summary>Copies everything but the position, which means nothing in the storage.</summary>
    public ItemStateData(ItemState item)
    {
        // A null tree id is saved as an empty string, which keeps the property non-null.
        MergeTreeId = item.MergeTreeId ?? "";
        Level = item.Level;
        ProductionItemsCount = item.ProductionItemsCount;
        ChestUnlockingStatus = (ChestUnlockingStatus)item.ChestUnlockingStatus;
        // A null operation becomes an empty message here, so the property itself is set either
        // way.
        ItemGenOp = new(item.ItemGenOp);
        AutoItemGenOp = new(item.AutoItemGenOp);
        IsBubble = item.IsBubble;
        BubbleBurstOp = new(item.BubbleBurstOp);
        AutoProductionItemsCount = item.AutoProductionItemsCount;
    }

    [ProtoMember(1), DefaultValue("")]
    public string MergeTreeId { get; set; } = "";

    [ProtoMember(2)]
    public int Level { get; set; }

    /// <summary>
    /// Null after the copying constructor; the board then falls back on the tile's own place.
    /// </summary>
    [ProtoMember(3)]
    public Vector2Int? Position { get; set; }

    [ProtoMember(4)]
    public int ProductionItemsCount { get; set; }

    [ProtoMember(5)]
    public ChestUnlockingStatus ChestUnlockingStatus { get; set; }

    [ProtoMember(6)]
    public OperationSaveData? ItemGenOp { get; set; }

    [ProtoMember(7)]
    public OperationSaveData? AutoItemGenOp { get; set; }

    [ProtoMember(8)]
    public bool IsBubble { get; set; }

    [ProtoMember(9)]
    public OperationSaveData? BubbleBurstOp { get; set; }

    [ProtoMember(10)]
    public int AutoProductionItemsCount { get; set; }
}

/// <summary>
/// Live statuses are cast to these by number, so the numbers must agree on both sides.
/// </summary>
public enum ChestUnlockingStatus
{
    CHEST_STATUS_LOCKED = 0,
    CHEST_STATUS_UNLOCKING = 1,
    CHEST_STATUS_UNLOCKED = 2,
}
