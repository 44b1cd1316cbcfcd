namespace Nimbara.CreatureWellness;

/// <summary>
/// Keeps the wallet's wellies equal to the finished ones on the merge board, and saves the board with every change. Spent
/// wellies are removed from the board.
/// </summary>
public sealed class WelliesManager : Component
{
    private const string WelliesMergeTreeId = "wellies";
    private const int AmountToSpend = 2;

    private readonly Subscriptions subscriptions = new();
    private List<ItemController> welliesItems = [];

    /// <summary>Spends two.</summary>
    public void SpendWellies() => Spend(AmountToSpend, showPopUp: true);

    protected override void OnEnabled()
    {
        subscriptions.Add<MergeGridUpdatedEvent>(OnMergeGridUpdated);
        subscriptions.Add<CreatureWellnessOnWellyConsumedEvent>(e => Spend(e.NumberOfWelliesConsumed, showPopUp: false));
        subscriptions.Add<CreatureWellnessGetWellyItemControllersEvent>(e => e.Callback(welliesItems));
    }

    protected override void OnDisabled() => subscriptions.End();

    private void OnMergeGridUpdated(MergeGridUpdatedEvent e)
    {
        welliesItems = e.MergeGrid.GetHighestLevelItemsByMergeTreeID(WelliesMergeTreeId, false, false);
        if (CurrencyManager.Instance is { } wallet)
        {
            var count = welliesItems.Count;
            if (count != wallet.GetBalance(CurrencyType.WELLNESS))
            {
                wallet.SpendCurrency(CurrencyType.WELLNESS, wallet.GetBalance(CurrencyType.WELLNESS), "", "", showPopUpIfPurchaseFails: true);
                if (count > 0)
                    EventManager.TriggerEvent(new CurrencyAddEvent(new CurrencyAmount(CurrencyType.WELLNESS, count)));
            }
        }

        EventManager.TriggerEvent(new MergeSaveGridEvent(0));
    }

    private void Spend(int wellies, bool showPopUp)
    {
        if (CurrencyManager.Instance is not { } wallet || !wallet.SpendCurrency(CurrencyType.WELLNESS, wellies, "", "", showPopUp))
            return;
        var tooMany = welliesItems.Count - (int)wallet.GetBalance(CurrencyType.WELLNESS);
        if (tooMany <= 0)
            return;
        foreach (var item in welliesItems.Take(tooMany).ToArray())
            item.Clear(resetStartPosition: true);
        // The recount finds as many as are left in the wallet, so it changes nothing there.
        EventManager.TriggerEvent(new MergeGridUpdateRequestEvent(false));
    }
}
