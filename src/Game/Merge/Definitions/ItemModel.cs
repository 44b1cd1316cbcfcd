namespace Drennic.Merge;

/// <summary>A merge item as it was authored. Two of a level merge into the next one of their tree.</summary>
public sealed class ItemModel : Model, IEquatable<ItemModel>
{
    /// <summary>The tree's id, "_" and the level; it alone tells whether two items are equal.</summary>
    public string ItemID { get; init; } = "";

    public string MergeTreeID { get; init; } = "";

    public string ItemName { get; init; } = "";

    public string Description { get; init; } = "";

    /// <summary>From 1.</summary>
    public int Level { get; init; }

    /// <summary>Its value when tasks are generated.</summary>
    public float EV { get; init; }

    public bool IsSpriteAvailable { get; init; }

    /// <summary>0 to 1: the chance that making this item puts a bubble with a copy of it on the board.</summary>
    public float BubbleSpawnChance { get; init; }

    /// <summary>In premium currency.</summary>
    public int BubbleCost { get; init; }

    public bool IsMaxLevel { get; init; }

    /// <summary>Tints the picture that stands in for a missing one.</summary>
    public Color DebugColor { get; init; } = Color.White;

    public ItemType TypeOfItem { get; init; }

    /// <summary>What collecting a resource pays.</summary>
    public CurrencyAmount ResourceAmount { get; init; }

    /// <summary>Only used for generators.</summary>
    public GeneratorType GeneratorType { get; init; }

    /// <summary>Premium price of finishing a whole refill or unlocking at once.</summary>
    public int GeneratorSpeedCost { get; init; } = 5;

    /// <summary>What a generator gives; without one, the first item of its own tree.</summary>
    public DropTableModel? GeneratorDropTable { get; init; }

    /// <summary>Stock that one refill adds.</summary>
    public int ProductionRate { get; init; }

    public int ProducerCooldownMilliseconds { get; init; }

    /// <summary>The largest stock of a producer, the content of a chest or box.</summary>
    public int GeneratorMax { get; init; }

    /// <summary>0 or less unlocks at once.</summary>
    public int ChestUnlockSeconds { get; init; }

    public bool IsSellable { get; init; }

    public Reward? SellReward { get; init; }

    /// <summary>What a task pays for this item.</summary>
    public int TaskReward { get; init; }

    /// <summary>0 to 1: the chance that merging two of this item scatters rewards.</summary>
    public float RewardOnMergeChance { get; init; }

    public DropTableModel? RewardLootTable { get; init; }

    public int RewardLootSpawnCount { get; init; }

    public bool IsGenerator => TypeOfItem == ItemType.Generator;

    public bool IsProducer => IsGenerator && GeneratorType == GeneratorType.Producer;

    public bool IsChest => IsGenerator && GeneratorType == GeneratorType.Chest;

    public bool IsBox => IsGenerator && GeneratorType == GeneratorType.Box;

    public bool IsTempGen => IsGenerator && GeneratorType == GeneratorType.TemporaryGenerator;

    public bool IsAutoProducer => IsGenerator && GeneratorType == GeneratorType.AutoProducer;

    public bool IsTypeOfProducer => IsProducer || IsAutoProducer;

    public bool DoesNotRequireEnergy => IsAutoProducer;

    /// <summary>The key of its picture.</summary>
    public string SpriteAssetKey => NimbaraUtils.GenerateItemSpriteAssetKey(MergeTreeID, Level);

    /// <summary>The picture of a chest that stands open.</summary>
    public string OpenSpriteAssetKey => SpriteAssetKey.Replace("]", "_open]", StringComparison.Ordinal);

    public bool Equals(ItemModel? other) => other is not null && ItemID == other.ItemID;

    public override bool Equals(object? other) => Equals(other as ItemModel);

    public override int GetHashCode() => ItemID.GetHashCode(StringComparison.Ordinal);

    public override string ToString() => ItemID;
}
