namespace Nimbara.Shop;

public sealed class ShopGroupState
{
    public ShopID groupShopID { get; set; }

    public OperationState? refreshTimerState { get; set; }

    /// <summary>By item id.</summary>
    public Dictionary<string, ShopItemState> items { get; set; } = [];

    /// <summary>The index of the price for the next early restock.</summary>
    public int RefreshCounter { get; set; }

    public ShopItemState? GetItemStateByID(ShopID id) => items.GetValueOrDefault(id.ItemID ?? "");

    /// <summary>Whether a restock would bring nothing.</summary>
    public bool IsFull(ShopGroupDefinition group) => group.ShopItems.TrueForAll(item => GetItemStateByID(item.itemShopID) is not { } stock
        || stock.remainingItems >= item.stockAmount || (item.IsOneTimeOfferShopItem && stock.IsItemPurchased));

    /// <summary>Begins a whole span now.</summary>
    public void RestartTimer(ShopGroupDefinition group) => refreshTimerState =
        new OperationState(group.groupShopID.GroupID ?? "", SimulationTime.Time, group.RefreshSpan.Ticks, group.CanRefreshAfterTimeOut);
}
