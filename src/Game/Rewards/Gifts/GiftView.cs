/*
 * Draws the gift button with its picture, count and cards. Normally ShowItem draws at once what
 * GiftController passes in. While an event has turned automatic updates off, ShowItem only makes
 * the button appear and new gifts wait in a queue; each CurrencyUpdateViewsEvent for merge items
 * then shows the next one. When updates are turned on again, an AddGiftEvent without a gift makes
 * the controller send its full state.
 */
namespace Nimbara.Rewards;

/// <summary>The gift button on the merge screen: the newest gift, and how many there are.</summary>
public sealed class GiftView : View
{
    private readonly Subscriptions subscriptions = new();
    private readonly Queue<ItemModel> itemsToAddDuringRewardFanfare = [];
    /// <summary>
    /// The count on display, which can lag behind the controller's stack while updates are held
    /// back.
    /// </summary>
    private int localGiftCount;
    private bool shouldUpdateView = true;

    public Action? OnClick { get; set; }

    public Action? OnEnableCallBack { get; set; }

    public required Picture ItemDisplay { get; init; }

    /// <summary>Replaces the first gift until its picture has arrived.</summary>
    public required SceneObject Expectation { get; init; }

    public required Badge ItemCount { get; init; }

    /// <summary>They look out from behind the button when there are more, the hindmost first.</summary>
    public IReadOnlyList<SceneObject> Cards { get; init; } = [];

    public void ShowItem(ItemModel item, int giftCount)
    {
        // Only a hidden button pops in from nothing. It is activated even while updates are held
        // back, and then shows the expectation that HideDisplay left in place of the picture.
        var isFirst = !Owner.Active;
        Owner.Active = true;
        if (isFirst)
        {
            Owner.LocalScale = Vector3.Zero;
            Owner.ScaleTo(1, 0.4f).Ease(Ease.OutBack);
        }

        if (shouldUpdateView)
            Show(item, giftCount);
    }

    public void HideDisplay()
    {
        ShowPicture(false);
        // Set before ShowCards, which reads it.
        ItemCount.Count = localGiftCount = 0;
        ShowCards();
        Owner.Active = false;
    }

    /// <summary>While a fan-fare plays, the new gift shows when its picture arrives.</summary>
    public void TryToAddToQueueToUpdateLater(ItemModel item)
    {
        if (!shouldUpdateView)
            itemsToAddDuringRewardFanfare.Enqueue(item);
    }

    protected override void OnEnabled() => OnEnableCallBack?.Invoke();

    protected override void OnCreated()
    {
        subscriptions.Add<CurrencySetUpdateViewsAutomaticallyEvent>(OnSetUpdateViewAutomatically);
        subscriptions.Add<CurrencyUpdateViewsEvent>(OnCurrencyUpdateViews);
    }

    protected override void OnDestroyed() => subscriptions.End();

    private void Show(ItemModel item, int count)
    {
        AssetLoader.LoadItemSprite(ItemDisplay, item);
        ShowPicture(true);
        ItemCount.Count = localGiftCount = count;
        ShowCards();
    }

    private void ShowPicture(bool isShown) => (ItemDisplay.Enabled, Expectation.Active) = (isShown, !isShown);

    private void ShowCards()
    {
        // With two cards, the second shows from 2 gifts on and the first, hindmost one from 3 on.
        for (var i = 0; i < Cards.Count; i++)
            Cards[i].Active = localGiftCount > Cards.Count - i;
    }

    private void OnSetUpdateViewAutomatically(CurrencySetUpdateViewsAutomaticallyEvent e)
    {
        // Set before the event below, which leads through the controller back to ShowItem, where
        // the flag decides whether to draw.
        shouldUpdateView = e.ShouldUpdateAutomatically;
        if (shouldUpdateView)
            EventManager.TriggerEvent(new AddGiftEvent(null));
        // Cleared on both changes: the full state covers what was left, and a new fan-fare starts
        // with an empty queue.
        itemsToAddDuringRewardFanfare.Clear();
    }

    /// <summary>
    /// If 2 gifts are shown and 2 more are queued, the count goes to 3 and then 4 as two events
    /// arrive. A further event finds the queue empty and changes nothing.
    /// </summary>
    private void OnCurrencyUpdateViews(CurrencyUpdateViewsEvent e)
    {
        if (!e.RewardTypesToUpdate.Contains(RewardType.MERGE_ITEM))
            return;
        if (shouldUpdateView)
            EventManager.TriggerEvent(new AddGiftEvent(null));
        else if (itemsToAddDuringRewardFanfare.TryDequeue(out var gift))
            Show(gift, localGiftCount + 1);
    }
}
