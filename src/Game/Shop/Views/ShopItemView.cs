using System.Globalization;

namespace Nimbara.Shop;

/// <summary>Keeps the card of one item up to date, and asks for what the player taps.</summary>
public sealed class ShopItemView : Component
{
    private const string InfoPopupTitle = "Detail";

    private ShopItemState? itemState;
    private bool isRewardedAdAvailable;

    /// <summary>Says more about the item.</summary>
    public required ActionList InfoButton { get; init; }

    public required AmountButton PurchaseButton { get; init; }

    public required Label RemainText { get; init; }

    public required Picture MainImage { get; init; }

    /// <summary>Takes the place of the price when there is none left, or no ad.</summary>
    public required Label OutOfStockText { get; init; }

    /// <summary>Holds a picture of each thing in a bundle.</summary>
    public SceneObject? RewardItemContainer { get; init; }

    /// <summary>For limited offers; its parent is hidden otherwise.</summary>
    public OfferCountdown? Countdown { get; init; }

    public ShopItemDefinition ItemDefinition { get; private set; } = new();

    public ShopID ShopID => ItemDefinition.itemShopID;

    public bool IsInStock => itemState is { HasStock: true };

    /// <summary>The button that the tutorial points at.</summary>
    public Element GetPurchaseButtonRectTransform() => PurchaseButton;

    public void Configure(LTO offer)
    {
        Configure(offer.ShopItemDefinition, offer.ShopItemState, offer.EndOfLTODateTime);
        _ = RemotePicture.Show(offer.LTOItemModel.CustomImageURL, MainImage);
    }

    /// <summary>Must be called only once for each card.</summary>
    public void Configure(ShopItemDefinition item, ShopItemState? state, DateTime? overrideExpiryTime = null)
    {
        (ItemDefinition, itemState) = (item, state);
        ShowRewards();
        InfoButton.Add(ShowInfo);
        PurchaseButton.Clicked.Add(() => EventManager.TriggerEvent(new ShopPurchaseEvent(ShopID)));
        if (item.IsRewardedAdItem)
        {
            PurchaseButton.ShowAd();
            Owner.Active = false;
            EventManager.TriggerEvent(new RequestRewardedAdUnitDataEvent(RewardManager.AdPlacement.REWARDED_SUPPLIES, OnRewardedAdUnitData));
        }
        else
        {
            PurchaseButton.Price = item.Price;
        }

        UpdateView(state);
        Countdown?.End = overrideExpiryTime;
        Countdown?.Owner.Parent!.Active = overrideExpiryTime is not null;
    }

    public void UpdateView(ShopItemState? state)
    {
        if (state is null)
        {
            Log.Error("Unable to update shop item view, null state");
            return;
        }

        itemState = state;
        RemainText.Text = state.remainingItems == ShopItemState.INFINITE
            ? "" : string.Create(CultureInfo.InvariantCulture, $"{state.remainingItems} LEFT");
        var canBeBought = state.HasStock && (!ItemDefinition.IsRewardedAdItem || (isRewardedAdAvailable && AdService.ShouldShowAds));
        PurchaseButton.Active = canBeBought;
        OutOfStockText.Owner.Active = !canBeBought;
        OutOfStockText.Text = state.HasStock ? "Not now" : "Sold out";
        MainImage.Effect = canBeBought ? null : Greyed.Effect;
    }

    private void OnRewardedAdUnitData(RewardedAdUnit? unit, bool isLoaded)
    {
        isRewardedAdAvailable = isLoaded;
        Owner.Active = isLoaded;
        UpdateView(itemState);
    }

    private void ShowRewards()
    {
        if (ItemDefinition.items.Count == 0)
        {
            Log.Error($"{ShopController.LOG_TAG} Items not found. ShopConfig may be invalid.");
            return;
        }

        if (ItemDefinition.IsBundleItem)
        {
            MainImage.Key = NimbaraUtils.GenerateItemSpriteAssetKey(ItemDefinition.ShopItemAsset);
            foreach (var reward in ItemDefinition.items)
                RewardItemContainer?.Children.Add(new BundleReward(KeyOf(reward), reward.IsCurrency ? reward.RewardValueInt : 1));
            return;
        }

        if (ItemDefinition.items.ConvertAll(KeyOf).FindLast(static key => key.Length > 0 && Assets.Has<Sprite>(key)) is { } picture)
            MainImage.Key = picture;
    }

    /// <summary>Currencies name the item that pictures them.</summary>
    internal static string KeyOf(Reward reward) => reward.RewardValueString is not { } text ? "" : reward.RewardType switch
    {
        RewardType.MERGE_ITEM => NimbaraUtils.GenerateItemSpriteAssetKey(text, reward.RewardValueInt),
        RewardType.TETHER => NimbaraUtils.GenerateTetherItemSpriteAssetKey(text),
        _ => reward.IsCurrency ? NimbaraUtils.GenerateItemSpriteAssetKey(text) : "",
    };

    /// <summary>What there is to say about a currency, or the chain to which an item belongs.</summary>
    private void ShowInfo()
    {
        if (ItemDefinition is { IsBundleItem: false, items: [{ IsCurrency: true }, ..] })
        {
            EventManager.TriggerEvent(new PopupShowEvent(
                title: InfoPopupTitle, description: ItemDefinition.InfoText, forceBlurPanelVisible: true, useSafeArea: false));
            return;
        }

        var shown = ItemDefinition.IsBundleItem ? ItemDefinition.items : ItemDefinition.items.GetRange(0, Math.Min(1, ItemDefinition.items.Count));
        if (shown.Find(static reward => reward.RewardType == RewardType.MERGE_ITEM) is { } item)
            EventManager.TriggerEvent(new MergeItemDisplayTreeEvent(item.RewardValueString ?? "", item.RewardValueInt, showItemProbability: true, isTask: true));
    }
}
