namespace Nimbara.Maps.POI;

/// <summary>A tether item that the player owns.</summary>
public sealed class TetherItemData
{
    public TetherItemData() { }

    public TetherItemData(TetherItemModel model) =>
        (TetherItemModel, TetherItemID, UsesRemaining) = (model, model.TetherItemID, model.NumberOfUses);

    /// <summary>Not saved: found by the id after loading. Null when there is no such item any more.</summary>
    public TetherItemModel? TetherItemModel { get; set; }

    public string TetherItemID { get; set; } = "";

    /// <summary>-1 for no limit.</summary>
    public int UsesRemaining { get; set; }

    public bool IsAvailable => UsesRemaining is > 0 or -1;
}
