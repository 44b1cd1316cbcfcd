using System.Globalization;

namespace Nimbara.UI;

/// <summary>Sells energy, at a higher price each time on the same day, or gives some for watching an ad.</summary>
public sealed class BuyEnergyPopupView : Component
{
    private const string DescriptionFormat = "ENERGY REPLENISHES AT A RATE OF\n{0} ENERGY EVERY {1} MINUTES.";

    /// <summary>Keeps the price finite.</summary>
    private const int MostDoublings = 16;

    private int gemsPerHundredEnergy;

    public required Label Description { get; init; }

    public required SimpleShopItem EnergyAdItem { get; init; }

    public required SimpleShopItem EnergyGemPurchase { get; init; }

    public required LippedButton GoToShopButton { get; init; }

    private static CurrencyModel? Energy => CurrencyManager.Instance?.GetCurrencyModel(CurrencyType.ENERGY);

    protected override void OnCreated()
    {
        if (Energy is not { } energy || GameStateManager.Instance is not { PlayerOptions: var options })
            return;
        Description.Text = string.Format(CultureInfo.InvariantCulture, DescriptionFormat, energy.regenerationAmount, energy.regenerationRate / 60000);
        ForgetOtherDays(options);
        gemsPerHundredEnergy = ConfigService.Read<int>(ConfigKey.GemsPerHundredEnergy) << Math.Min(options.DailyEnergyPurchaseCount, MostDoublings);

        EnergyAdItem.Active = false;
        if (AdService.ShouldShowAds)
        {
            EnergyAdItem.PurchaseButton.ShowAd();
            EnergyAdItem.PurchaseButton.Clicked.Add(OnWatchAdButton);
            EventManager.TriggerEvent(new RequestRewardedAdUnitDataEvent(RewardManager.AdPlacement.REWARDED_ENERGY, OnRewardedAdUnitData));
        }

        EnergyGemPurchase.ItemValue.Text = string.Create(CultureInfo.InvariantCulture, $"x{energy.regenerationCapacity}");
        EnergyGemPurchase.PurchaseButton.Price = new CurrencyAmount(CurrencyType.PREMIUM, gemsPerHundredEnergy);
        EnergyGemPurchase.PurchaseButton.Clicked.Add(OnBuyEnergyButton);

        // Players who cannot pay are led to the shop, once that is unlocked.
        GoToShopButton.Interactable = Upgrades.IsOpen(UpgradeId.UNLOCK_SHOP);
        EnergyGemPurchase.SetInteractable(GoToShopButton.Interactable || CurrencyManager.Instance!.CanPurchase(CurrencyType.PREMIUM, gemsPerHundredEnergy));
    }

    private static void ForgetOtherDays(PlayerOptions options)
    {
        var days = (Clock.Now.Date - options.LastBoughtEnergy.Date).Days;
        // A clock that was ahead must not keep the price up until then.
        if (days == 0 || options.DailyEnergyPurchaseCount == 0)
            return;
        Log.Info($"It has been {days} day(s) since last energy purchase, so resetting counter to zero");
        options.ResetTimesBoughtEnergy();
    }

    private void OnRewardedAdUnitData(RewardedAdUnit? unit, bool isLoaded)
    {
        if (unit is null)
        {
            Log.Warning("Ads not available.");
            return;
        }

        if (!unit.RewardType.Equals(nameof(RewardType.ENERGY), StringComparison.OrdinalIgnoreCase))
            return;
        EnergyAdItem.ItemValue.Text = string.Create(CultureInfo.InvariantCulture, $"x{unit.RewardValueInt}");
        EnergyAdItem.SetInteractable(isLoaded);
        EnergyAdItem.Active = isLoaded;
    }

    private static void OnWatchAdButton()
    {
        EventManager.TriggerEvent(new ShowRewardedAdUnitEvent(RewardManager.AdPlacement.REWARDED_ENERGY));
        EventManager.TriggerEvent(new PopupCloseEvent());
    }

    private void OnBuyEnergyButton()
    {
        if (CurrencyManager.Instance!.SpendCurrency(CurrencyType.PREMIUM, gemsPerHundredEnergy, "BuyEnergyPopup", detail: "", showPopUpIfPurchaseFails: true))
        {
            EventManager.TriggerEvent(new RewardEvent(new Reward(RewardType.ENERGY, (int)Energy!.regenerationCapacity), "popup"));
            var options = GameStateManager.Instance!.PlayerOptions;
            options.DailyEnergyPurchaseCount++;
            options.LastBoughtEnergy = Clock.Now;
            _ = options.Save();
        }

        EventManager.TriggerEvent(new PopupCloseEvent());
    }
}
