/*
 * Saves the discovered merge items as a list of ids and rebuilds the record by casting each id in
 * turn, which keeps order and duplicates.
 */
using ProtoBuf;

namespace Nimbara.Generated.V1;

/// <summary>The merge items that the player has discovered.</summary>
[ProtoContract]
public sealed class ItemProgression : Extensible, IStateMessage<ItemProgressionState>
{
    [ProtoMember(1)]
    public List<ItemID> item_progression { get; set; } = [];

    public ItemProgressionState ToClientState() => new()
    {
        itemProgression = [.. item_progression.Select(item => (Drennic.Merge.ItemID)item)],
    };
}
