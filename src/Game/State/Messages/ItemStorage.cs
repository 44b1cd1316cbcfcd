/*
 * Saves the items put aside together with the storage's capacity, and rebuilds a live item from
 * each entry in list order, without comparing the number of items with the capacity.
 */
using ProtoBuf;

namespace Nimbara.Generated.V1;

/// <summary>The items that the player put aside, slot by slot.</summary>
[ProtoContract]
public sealed class ItemStorage : Extensible, IStateMessage<ItemStorageState>
{
    [ProtoMember(1)]
    public List<ItemStateData> StoredItems { get; set; } = [];

    [ProtoMember(2)]
    public int StorageCapacity { get; set; }

    public ItemStorageState ToClientState() => new()
    {
        storedItems = [.. StoredItems.Select(item => new ItemState(item))],
        storageCapacity = StorageCapacity,
    };
}
