namespace Nimbara.Shop;

public sealed class ShopGroupState
{
    public ShopID groupShopID { get; set; }

    public OperationState? refreshTimerState { get; set; }

    /// <summary>By item id.</summary>
    public Dictionary<string, ShopItemState> items { get; set; } = [];

    /// <summary>Which of the prices the next early refresh has.</summary>
    public int RefreshCounter { get; set; }
}
