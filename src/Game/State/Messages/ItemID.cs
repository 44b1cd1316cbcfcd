/*
 * Gives a merge item's tree and level a saved form, with explicit casts to and from the merge
 * engine's own id that copy both values unchanged.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Nimbara.Generated.V1;

/// <summary>A merge item by its tree and level.</summary>
[ProtoContract]
public sealed class ItemID : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string MergeTreeId { get; set; } = "";

    [ProtoMember(2)]
    public int Level { get; set; }

    public static explicit operator ItemID(Drennic.Merge.ItemID item) => new() { MergeTreeId = item.MergeTreeId, Level = item.Level };

    /// <summary>
    /// Level is handed over as saved, with no range check on the way.
    /// </summary>
    public static explicit operator Drennic.Merge.ItemID(ItemID item) => new(item.MergeTreeId, item.Level);
}
