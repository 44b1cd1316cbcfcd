/*
 * Keeps the waiting gifts on a stack and the gift button in step with it. Gifts come in through
 * AddGift, called directly or by an AddGiftEvent, and leave through PopFirstItem; both announce
 * the new size and call UpdateView. An AddGiftEvent without a gift is how the views ask to be told
 * the state again. The stack also works while no view is bound.
 */
namespace Nimbara.Rewards;

/// <summary>The merge items that wait to be put on the board, the newest on top.</summary>
public sealed class GiftController
{
    private readonly Subscriptions subscriptions = new();
    private readonly Stack<ItemModel> itemStack = new();

    public GiftController(IEnumerable<ItemModel>? gifts = null)
    {
        subscriptions.Add<AddGiftEvent>(e => AddGift(e.GiftItemModel));
        // The last of the given gifts ends on top, whereas Gifts lists the newest first.
        foreach (var gift in gifts ?? [])
            itemStack.Push(gift);
        UpdateView();
        subscriptions.Add<HasGiftEvent>(e => e.Callback?.Invoke(itemStack.Any(gift => gift.ItemID == e.TargetItemID)));
    }

    /// <summary>The gift button.</summary>
    public GiftView? View { get; private set; }

    public int QueueSize => itemStack.Count;

    /// <summary>Newest first.</summary>
    public IEnumerable<ItemModel> Gifts => itemStack;

    public void BindView(GiftView view)
    {
        View = view;
        // The button starts hidden even if gifts wait; the next UpdateView shows them.
        view.HideDisplay();
        view.OnClick += OnClickGift;
        view.OnEnableCallBack += UpdateView;
    }

    public void UnBind()
    {
        subscriptions.End();
        if (View is null)
            return;
        View.OnClick -= OnClickGift;
        View.OnEnableCallBack -= UpdateView;
    }

    /// <param name="gift">Null only tells the size of the stack again.</param>
    public void AddGift(ItemModel? gift)
    {
        if (gift is not null)
        {
            itemStack.Push(gift);
            // Handed over before UpdateView, as the view keeps it only while its updates are held
            // back.
            View?.TryToAddToQueueToUpdateLater(gift);
        }

        EventManager.TriggerEvent(new GiftQueueUpdatedEvent(QueueSize));
        UpdateView();
    }

    /// <summary>Takes the newest gift; there must be one.</summary>
    public ItemModel PopFirstItem()
    {
        // Pop throws on an empty stack, before the view or a listener is told anything.
        var gift = itemStack.Pop();
        UpdateView();
        EventManager.TriggerEvent(new GiftQueueUpdatedEvent(QueueSize));
        return gift;
    }

    public void UpdateView()
    {
        // Without a view the notification badge is not told either.
        if (View is null)
            return;
        if (itemStack.TryPeek(out var newest))
            View.ShowItem(newest, QueueSize);
        else
            View.HideDisplay();
        EventManager.TriggerEvent(new CoreShowNotificationBadgeEvent(ButtonType.MERGEMODE, QueueSize));
    }

    public void OnClickGift()
    {
        // A tap removes nothing; the event carries this controller to whoever handles it.
        if (QueueSize > 0)
            EventManager.TriggerEvent(new GiftTapEvent(this));
    }
}
