namespace Nimbara.Shop;

/// <summary>Something that the shop sells.</summary>
public sealed class ShopItemDefinition
{
    public ShopID itemShopID { get; init; }

    /// <summary>What the buyer gets. The text of a currency names the item whose picture shows it.</summary>
    public List<Reward> items { get; init; } = [];

    /// <summary>What there is to say about it.</summary>
    public string InfoText { get; init; } = "";

    public CurrencyAmount Price { get; init; }

    /// <summary>How many there are after a restock; -1 for no limit.</summary>
    public int stockAmount { get; init; }

    /// <summary>The item whose picture stands for a bundle, such as "beacon_6".</summary>
    public string ShopItemAsset { get; init; } = "";

    /// <summary>Whether it is paid for by watching an ad.</summary>
    public bool IsRewardedAdItem { get; init; }

    /// <summary>Several things at once.</summary>
    public bool IsBundleItem { get; init; }

    /// <summary>Sold once to each player.</summary>
    public bool IsOneTimeOfferShopItem { get; init; }
}
