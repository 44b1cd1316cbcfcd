namespace Nimbara.Shop;

public sealed class ShopItemState
{
    public const int INFINITE = -1;

    public ShopID itemShopID { get; set; }
    public int remainingItems { get; set; }
    public bool IsItemPurchased { get; set; }

    public bool HasStock => remainingItems is > 0 or INFINITE;
}
