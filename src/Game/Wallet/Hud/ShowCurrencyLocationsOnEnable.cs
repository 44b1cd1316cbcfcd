namespace Nimbara.UI.Currency;

/// <summary>Shows balances above the pop-up that it belongs to, for as long as that is open.</summary>
public sealed class ShowCurrencyLocationsOnEnable(params IReadOnlyList<RewardType> currencyLocationsToShow) : Component
{
    protected override void OnEnabled() => EventManager.TriggerEvent(new CurrencyLocationsToTopEvent([.. currencyLocationsToShow]));

    protected override void OnDisabled() => EventManager.TriggerEvent(new CurrencyLocationsBackEvent());
}
