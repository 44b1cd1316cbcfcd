using System.Globalization;

namespace Drennic.Merge;

/// <summary>How saved games name an item.</summary>
public readonly record struct ItemID(string MergeTreeId, int Level)
{
    public ItemID(ItemModel item) : this(item.MergeTreeID, item.Level) { }

    /// <summary>Reads the text of an id, such as "beacon_3".</summary>
    public static bool TryParse(string text, out ItemID id)
    {
        var end = text.LastIndexOf('_');
        id = int.TryParse(text.AsSpan(end + 1), CultureInfo.InvariantCulture, out var level) && end > 0 ? new ItemID(text[..end], level) : default;
        return id != default;
    }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{MergeTreeId}_{Level}");
}
