namespace Drennic.Merge;

/// <summary>A tile of the saved board.</summary>
public sealed class TileState
{
    /// <summary>The tree of an item that the content no longer has. It is not saved.</summary>
    public const string MISSING_ITEM_ID = "missing_item";

    public ItemState? Item { get; set; }
    public TileStatus TileStatus { get; set; }

    public bool IsEmpty => Item?.MergeTreeId is null or MISSING_ITEM_ID;
}
