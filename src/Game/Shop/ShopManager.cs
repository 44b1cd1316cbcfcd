namespace Nimbara.Shop;

/// <summary>Takes the premium currency that other features ask for, and answers at once whether it was paid.</summary>
public sealed class ShopManager : Component
{
    private readonly Subscriptions subscriptions = new();

    protected override void OnCreated() => subscriptions.Add<MergeGridBuyBubbleEvent>(OnBuyBubble);

    protected override void OnDestroyed() => subscriptions.End();

    private static void OnBuyBubble(MergeGridBuyBubbleEvent e) => Pay(e.PurchaseAmount, "merge_board", e.OnTransactionComplete);

    private static void Pay(int amount, string context, Action<bool>? onTransactionComplete)
    {
        var isPaid = CurrencyManager.Instance?.SpendCurrency(CurrencyType.PREMIUM, amount, context, detail: "", showPopUpIfPurchaseFails: true) ?? false;
        onTransactionComplete?.Invoke(isPaid);
    }
}
