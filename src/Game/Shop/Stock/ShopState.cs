using System.Diagnostics.CodeAnalysis;

namespace Nimbara.Shop;

/// <summary>What the shop still has, group by group.</summary>
public sealed class ShopState : FeatureState<V1.Shop>
{
    public List<ShopGroupState> Groups { get; set; } = [];

    public bool TryGetGroupStateByID(ShopID id, [NotNullWhen(true)] out ShopGroupState? group)
    {
        group = Groups.Find(candidate => candidate.groupShopID.GroupEqual(id));
        return group is not null;
    }

    public bool TryGetItemStateByID(ShopID id, [NotNullWhen(true)] out ShopItemState? item)
    {
        item = TryGetGroupStateByID(id, out var group) ? group.GetItemStateByID(id) : null;
        return item is not null;
    }

    public override V1.Shop ToProtoBufV1() => new()
    {
        ShopGroups = [.. Groups.Select(group => new V1.ShopGroup
        {
            GroupId = group.groupShopID.GroupID ?? "",
            RefreshTimer = new(group.refreshTimerState),
            RefreshCounter = group.RefreshCounter,
            ShopItems = [.. group.items.Values.Select(item => new V1.ShopItem
            {
                GroupId = item.itemShopID.GroupID ?? "",
                ItemId = item.itemShopID.ItemID ?? "",
                RemainingItems = item.remainingItems,
                IsItemPurchased = item.IsItemPurchased,
            })],
        })],
    };
}
