using System.Globalization;

namespace Drennic.Merge;

/// <summary>How saved games name an item.</summary>
public readonly record struct ItemID(string MergeTreeId, int Level)
{
    public ItemID(ItemModel item) : this(item.MergeTreeID, item.Level) { }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{MergeTreeId}_{Level}");
}
