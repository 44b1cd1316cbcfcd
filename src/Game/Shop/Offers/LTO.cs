namespace Nimbara.Shop;

/// <summary>An offer, and the item of the shop that it is about.</summary>
public sealed record LTO(LTOItemModel LTOItemModel, ShopItemDefinition ShopItemDefinition, ShopItemState ShopItemState)
{
    public DateTime EndOfLTODateTime => LTOItemModel.GetLTOEndTime();

    public bool ItemOneTimeUseAndPurchased => ShopItemDefinition.IsOneTimeOfferShopItem && ShopItemState.IsItemPurchased;
}
