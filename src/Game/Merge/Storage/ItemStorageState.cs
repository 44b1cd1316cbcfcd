namespace Drennic.Merge;

/// <summary>The items that the player put aside, in the order of the slots.</summary>
public sealed class ItemStorageState : FeatureState<V1.ItemStorage>
{
    /// <summary>Usable slots; 0 in a new game, until the storage is set up.</summary>
    public int storageCapacity { get; set; }

    public List<ItemState> storedItems { get; set; } = [];

    public override V1.ItemStorage ToProtoBufV1() => new()
    {
        StoredItems = [.. storedItems.Select(item => new V1.ItemStateData(item))],
        StorageCapacity = storageCapacity,
    };
}
