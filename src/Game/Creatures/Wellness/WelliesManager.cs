namespace Nimbara.CreatureWellness;

/// <summary>Keeps the wallet's wellies equal to those that lie finished on the merge board, and saves the board with every change.</summary>
public sealed class WelliesManager : Component
{
    private const string WELLIES_MERGE_TREE_ID = "wellies";

    private readonly Subscriptions subscriptions = new();

    protected override void OnEnabled() => subscriptions.Add<MergeGridUpdatedEvent>(OnMergeGridUpdated);

    protected override void OnDisabled() => subscriptions.End();

    private static void OnMergeGridUpdated(MergeGridUpdatedEvent e)
    {
        if (CurrencyManager.Instance is { } wallet)
        {
            var count = e.MergeGrid.GetHighestLevelItemsByMergeTreeID(WELLIES_MERGE_TREE_ID, false, false).Count;
            if (count != wallet.GetBalance(CurrencyType.WELLNESS))
            {
                wallet.SpendCurrency(CurrencyType.WELLNESS, wallet.GetBalance(CurrencyType.WELLNESS), "", "", showPopUpIfPurchaseFails: true);
                if (count > 0)
                    EventManager.TriggerEvent(new CurrencyAddEvent(new CurrencyAmount(CurrencyType.WELLNESS, count)));
            }
        }

        EventManager.TriggerEvent(new MergeSaveGridEvent(0));
    }
}
