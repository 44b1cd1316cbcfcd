using System.ComponentModel;
using ProtoBuf;

namespace Nimbara.Generated.V1;

/// <summary>The tethers at points of interest, and the tether items that the player owns.</summary>
[ProtoContract]
public sealed class Tethers : Extensible, IStateMessage<TetherState>
{
    [ProtoMember(1)]
    public List<TethersData> TetherList { get; set; } = [];

    [ProtoMember(2)]
    public List<TetherInventoryItem> TetherItemInventory { get; set; } = [];

    public TetherState ToClientState() => new()
    {
        tetherData = [.. TetherList.WhereComplete(tether => tether.Location is not { Coord: null }).Select(tether => tether.ToClientState())],
        TetherItemInventory = [.. TetherItemInventory.Select(item => item.ToClientState())],
    };
}

[ProtoContract]
public sealed class TethersData : Extensible
{
    [ProtoMember(1)]
    public int TetherType { get; set; }

    [ProtoMember(2)]
    public int TetherState { get; set; }

    [ProtoMember(3)]
    public PlayableLocation? Location { get; set; }

    [ProtoMember(4)]
    public OperationSaveData? TetherTaskOp { get; set; }

    [ProtoMember(5)]
    public List<ItemID> Rewards { get; set; } = [];

    [ProtoMember(6)]
    public TetherInventoryItem? AttachedItem { get; set; }

    internal TetherData ToClientState()
    {
        var state = (TetherController.TetherProgressionState)TetherState;
        return new()
        {
            TetherType = (TetherType)TetherType,
            TetherState = state,
            Location = Location is null ? null : (Trelvane.Maps.PlayableLocations.PlayableLocation)Location,
            TetherTaskOpState = TetherTaskOp is null ? null : new(TetherTaskOp),
            Rewards = [.. Rewards.Select(item => (Drennic.Merge.ItemID)item)],
            AttachedItem = state == TetherController.TetherProgressionState.READY ? null : AttachedItem?.ToClientState(),
        };
    }
}

[ProtoContract]
public sealed class TetherInventoryItem : Extensible
{
    public TetherInventoryItem() { }

    public TetherInventoryItem(TetherItemData item)
    {
        TetherId = item.TetherItemID;
        UsesRemaining = item.UsesRemaining;
    }

    [ProtoMember(1), DefaultValue("")]
    public string TetherId { get; set; } = "";

    /// <summary>-1 for no limit.</summary>
    [ProtoMember(2)]
    public int UsesRemaining { get; set; }

    internal TetherItemData ToClientState() => new() { TetherItemID = TetherId, UsesRemaining = UsesRemaining };
}
