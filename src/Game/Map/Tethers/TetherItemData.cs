namespace Nimbara.Maps.POI;

/// <summary>A tether item that the player owns.</summary>
public sealed class TetherItemData
{
    /// <summary>Not saved: found by the id after loading.</summary>
    public TetherItemModel? TetherItemModel { get; set; }

    public string TetherItemID { get; set; } = "";

    /// <summary>-1 for no limit.</summary>
    public int UsesRemaining { get; set; }

    public bool IsAvailable => UsesRemaining is > 0 or -1;
}
