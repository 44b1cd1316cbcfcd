/*
 * Passes each balance change to the cell of its currency. OnCoreInitialized looks up the model of
 * each cell, gives the cell its first balance and fills the dictionary that OnCurrencyUpdated
 * searches, so changes that come earlier are ignored. An AwaitCurrencyAnimationEvent is kept until
 * the next balance change of the same currency, which then also starts the collection animation.
 */
using Drennic.Currency;
using Drennic.Events;

namespace Nimbara.UI.Currency;

/// <summary>Keeps the balances in the HUD up to date, one cell for each currency.</summary>
public sealed class CurrencyView(params IReadOnlyList<CurrencyUnitView> currencyUnitViews) : Component
{
    private readonly Dictionary<CurrencyModel, CurrencyUnitView> currencies = [];

    /// <summary>Something of this currency was collected, and flies in when the balance changes.</summary>
    private AwaitCurrencyAnimationEvent? awaited;

    protected override void OnCreated()
    {
        EventManager.SubscribeEventListener<CoreInitializedEvent>(OnCoreInitialized);
        EventManager.SubscribeEventListener<CurrencyUpdatedEvent>(OnCurrencyUpdated);
        EventManager.SubscribeEventListener<AwaitCurrencyAnimationEvent>(OnAwaitCurrencyAnimation);
    }

    protected override void OnDestroyed()
    {
        EventManager.UnsubscribeEventListener<CoreInitializedEvent>(OnCoreInitialized);
        EventManager.UnsubscribeEventListener<CurrencyUpdatedEvent>(OnCurrencyUpdated);
        EventManager.UnsubscribeEventListener<AwaitCurrencyAnimationEvent>(OnAwaitCurrencyAnimation);
    }

    private void OnCoreInitialized(CoreInitializedEvent e)
    {
        if (CurrencyManager.Instance is not { } wallet)
        {
            Log.Error("CurrencyManager was not found.");
            return;
        }

        foreach (var unit in currencyUnitViews)
        {
            if (wallet.GetCurrencyModel(unit.CurrencyType) is not { } model)
            {
                Log.Error($"Currency model not found for {unit.CurrencyType}");
                return;
            }

            unit.Configure(model, wallet.GetBalance(unit.CurrencyType));
            // Add throws if the model is already a key, so each cell needs a currency of its own.
            currencies.Add(model, unit);
        }
    }

    private void OnCurrencyUpdated(CurrencyUpdatedEvent e)
    {
        if (!currencies.TryGetValue(e.Currency, out var unit))
            return;
        unit.SetAmount(e.Balance);
        // With nothing awaited the left side is null and differs from any type, so awaited is not
        // null below this check.
        if (awaited?.CurrencyAwaitType != e.Currency.currencyType)
            return;
        var picture = awaited.CurrencySprite;
        // Forgotten once used, so that later changes of this currency do not play the collection
        // again.
        awaited = null;
        unit.ShowCurrencyCollection(picture);
    }

    /// <summary>
    /// Only the latest is kept; a second one replaces the first.
    /// </summary>
    private void OnAwaitCurrencyAnimation(AwaitCurrencyAnimationEvent e) => awaited = e;
}
