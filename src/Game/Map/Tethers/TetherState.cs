namespace Nimbara.Maps.POI;

/// <summary>The tethers at points of interest, and the tether items that the player owns.</summary>
public sealed class TetherState : FeatureState<V1.Tethers>
{
    public List<TetherData> tetherData { get; set; } = [];
    public List<TetherItemData> TetherItemInventory { get; set; } = [];

    public void UpdateByTether(TetherController tether)
    {
        if (Find(tether) is { } record)
            record.Config(tether);
        else
            tetherData.Add(new TetherData(tether));
    }

    public void Remove(TetherController tether)
    {
        if (Find(tether) is { } record)
            tetherData.Remove(record);
    }

    public void InitTetherInventoryModels(TetherItemList list) =>
        TetherItemInventory.ForEach(item => item.TetherItemModel = list.GetItemByID(item.TetherItemID));

    internal TetherData? Find(PlayableLocation location) => tetherData.Find(record => record.Location?.IsSameCoord(location) ?? false);

    public override V1.Tethers ToProtoBufV1() => new()
    {
        TetherList = [.. tetherData.Select(Write)],
        TetherItemInventory = [.. TetherItemInventory.Where(item => item.IsAvailable).Select(item => new V1.TetherInventoryItem(item))],
    };

    private TetherData? Find(TetherController tether) => tether.PlayableLocation is { } location ? Find(location) : null;

    private static V1.TethersData Write(TetherData tether) => new()
    {
        TetherType = (int)tether.TetherType,
        TetherState = (int)tether.TetherState,
        Location = tether.Location is null ? null : (V1.PlayableLocation)tether.Location,
        TetherTaskOp = tether.TetherTaskOpState is null ? null : new(tether.TetherTaskOpState),
        Rewards = [.. tether.Rewards.Select(item => (V1.ItemID)item)],
        AttachedItem = tether.TetherState == TetherController.TetherProgressionState.READY || tether.AttachedItem is null
            ? null
            : new(tether.AttachedItem),
    };
}
