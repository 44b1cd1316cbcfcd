namespace Nimbara.Shop;

/// <summary>A shop item on offer for a limited time.</summary>
public sealed class LTOItemModel
{
    public ShopID LTOItemShopID { get; set; }

    /// <summary>How long it runs for one player, where it does not run between dates.</summary>
    public int DurationInHours { get; set; }

    public string ShopItemIDString() => LTOItemShopID.ItemID ?? "";
}
