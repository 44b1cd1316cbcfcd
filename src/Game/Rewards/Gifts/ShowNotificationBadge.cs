/*
 * Sets a badge to the number that a CoreShowNotificationBadgeEvent reports for one of its button
 * types. A badge that covers MERGEMODE also follows the gifts: while automatic updates are off, it
 * ignores reports and adds one for each CurrencyUpdateViewsEvent with merge items. When updates
 * are turned on again, the reported number replaces what it counted.
 */
namespace Nimbara.UI;

/// <summary>
/// Counts what waits behind navigation buttons. Gifts for the board are counted as their pictures arrive during a
/// fan-fare.
/// </summary>
public sealed class ShowNotificationBadge(Badge badge, params ButtonType[] buttonTypes) : Component
{
    private readonly Subscriptions subscriptions = new();
    private readonly bool countsGifts = buttonTypes.Contains(ButtonType.MERGEMODE);
    private bool shouldAutomaticallyUpdate = true;

    /// <summary>Nothing is shown for 0.</summary>
    public int NumberOfNotifications
    {
        get;
        set => badge.Count = field = value;
    }

    protected override void OnCreated()
    {
        subscriptions.Add<CoreShowNotificationBadgeEvent>(OnToggleNotificationBadge);
        subscriptions.Add<CurrencyUpdateViewsEvent>(OnCurrencyUpdateViews);
        subscriptions.Add<CurrencySetUpdateViewsAutomaticallyEvent>(OnSetUpdateViewsAutomatically);
    }

    protected override void OnDestroyed() => subscriptions.End();

    private void OnToggleNotificationBadge(CoreShowNotificationBadgeEvent e)
    {
        // A report replaces the number; those for different button types are not added up.
        if (shouldAutomaticallyUpdate && buttonTypes.Contains(e.ButtonType))
            NumberOfNotifications = e.NumberOfNotifications;
    }

    private void OnSetUpdateViewsAutomatically(CurrencySetUpdateViewsAutomaticallyEvent e)
    {
        // Other badges leave their flag true and so keep following reports during a fan-fare.
        if (!countsGifts)
            return;
        // Set before gifts are told again, as OnToggleNotificationBadge drops the answer while
        // this is false.
        shouldAutomaticallyUpdate = e.ShouldUpdateAutomatically;
        if (shouldAutomaticallyUpdate)
            TellGiftsAgain();
    }

    private void OnCurrencyUpdateViews(CurrencyUpdateViewsEvent e)
    {
        if (!countsGifts || !e.RewardTypesToUpdate.Contains(RewardType.MERGE_ITEM))
            return;
        if (shouldAutomaticallyUpdate)
            TellGiftsAgain();
        else
            NumberOfNotifications++;
    }

    /// <summary>
    /// The null gift adds nothing to the stack, but makes GiftController report its size.
    /// </summary>
    private static void TellGiftsAgain() => EventManager.TriggerEvent(new AddGiftEvent(null));
}
