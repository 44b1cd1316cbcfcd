using Drennic.Currency;
using Drennic.Events;

namespace Nimbara.Shop;

/// <summary>Takes the premium currency that other features ask for, and answers at once whether it was paid.</summary>
public sealed class ShopManager : Component
{
    protected override void OnCreated() => EventManager.SubscribeEventListener<MergeGridBuyBubbleEvent>(OnBuyBubble);

    protected override void OnDestroyed() => EventManager.UnsubscribeEventListener<MergeGridBuyBubbleEvent>(OnBuyBubble);

    private static void OnBuyBubble(MergeGridBuyBubbleEvent e) => Pay(e.PurchaseAmount, "merge_board", e.OnTransactionComplete);

    private static void Pay(int amount, string context, Action<bool>? onTransactionComplete)
    {
        var isPaid = CurrencyManager.Instance?.SpendCurrency(CurrencyType.PREMIUM, amount, context, detail: "", showPopUpIfPurchaseFails: true) ?? false;
        onTransactionComplete?.Invoke(isPaid);
    }
}
