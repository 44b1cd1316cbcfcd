namespace Nimbara.Shop;

/// <summary>Checks the authored shop. Each fault names its shelf, item or offer.</summary>
public static class ShopContentRules
{
    /// <summary>There must be a shelf for each of these, because the buttons of the currencies lead there.</summary>
    private static readonly RewardType[] sought = [RewardType.COMMON, RewardType.PREMIUM, RewardType.ENERGY];

    public static IEnumerable<string> FindFaults(ShopModel shop, LTOModel offers, MergeTreeModelList trees)
    {
        List<ShopItemDefinition> items = [.. shop.ShopGroups.SelectMany(group => group.ShopItems)];
        var offered = offers.LTOItemModels.ConvertAll(offer => offer.LTOItemShopID);
        return
        [
            .. shop.ShopGroups.CountBy(group => group.groupShopID).Where(id => id.Value > 1).Select(id => $"{id.Key}: there are several."),
            .. items.CountBy(item => item.itemShopID).Where(id => id.Value > 1).Select(id => $"{id.Key}: there are several."),
            .. from shelf in shop.ShopGroups
               from item in shelf.ShopItems
               from fault in CheckItem(item, shelf, trees)
               select $"{item.itemShopID}: {fault}",
            .. sought.Where(type => !items.Exists(item => item.items.Exists(reward => reward.RewardType == type))).Select(type => $"{type}: no shelf sells it."),
            .. offered.Where(offer => !items.Exists(item => item.itemShopID == offer)).Select(offer => $"{offer}: the shop does not have what is on offer."),
            .. shop.ShopGroups.Where(shelf => shelf.ShopItems.Exists(item => offered.Contains(item.itemShopID)) && !shelf.ShopItems.TrueForAll(item => offered.Contains(item.itemShopID)))
                .Select(shelf => $"{shelf.groupShopID}: offers stand on a shelf of their own."),
        ];
    }

    private static IEnumerable<string> CheckItem(ShopItemDefinition item, ShopGroupDefinition shelf, MergeTreeModelList trees)
    {
        if (!item.itemShopID.GroupEqual(shelf.groupShopID) || string.IsNullOrEmpty(item.itemShopID.ItemID))
            yield return "its id names its shelf, and itself.";
        if (item.Price.Value < 0 || item.stockAmount is 0 or < ShopItemState.INFINITE)
            yield return "it can never be bought.";
        if (item.IsBundleItem && !Assets.Has<Sprite>(NimbaraUtils.GenerateItemSpriteAssetKey(item.ShopItemAsset)))
            yield return "the bundle has no picture.";
        if (item is { IsBundleItem: false, items: [{ IsCurrency: true }, ..], InfoText.Length: 0 })
            yield return "there is nothing to say about it.";
        if (item.items.Count == 0)
            yield return "it holds nothing.";
        foreach (var reward in item.items)
        {
            if (!Assets.Has<Sprite>(ShopItemView.KeyOf(reward)))
                yield return $"{reward} has no picture.";
            if (reward.RewardType == RewardType.MERGE_ITEM && !trees.TryGetMergeItem(new ItemID(reward.RewardValueString ?? "", reward.RewardValueInt), out _))
                yield return $"there is no {reward}.";
        }
    }
}
