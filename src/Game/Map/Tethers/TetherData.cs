namespace Nimbara.Maps.POI;

/// <summary>The saved record of one tether.</summary>
public sealed class TetherData
{
    public TetherType TetherType { get; set; }
    public TetherController.TetherProgressionState TetherState { get; set; }
    public PlayableLocation? Location { get; set; }

    /// <summary>Null when it never ran.</summary>
    public OperationState? TetherTaskOpState { get; set; }

    public List<ItemID> Rewards { get; set; } = [];
    public TetherItemData? AttachedItem { get; set; }
}
