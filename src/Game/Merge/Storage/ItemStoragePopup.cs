namespace Nimbara.ItemStorage;

/// <summary>The panel with the slots of the item storage.</summary>
public sealed class ItemStoragePopup : View
{
    private const float PanelAnimationDuration = 0.3f;

    private readonly List<ItemStorageItemView> itemStorageItemViews = [];
    private float fullPanelHeight;

    /// <summary>True while it opens, false while it closes.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>Where the last item arrives.</summary>
    public Element? NewestSlot { get; private set; }

    /// <summary>A slot was tapped, whatever it holds.</summary>
    public Action<int>? OnClickItem { get; set; }

    /// <summary>Holds the slots.</summary>
    public required Element ProgressionGrid { get; init; }

    /// <summary>Builds all slots that can ever be bought.</summary>
    public void Initialize(int maxCapacity)
    {
        itemStorageItemViews.ForEach(static slot => slot.Destroy());
        itemStorageItemViews.Clear();
        for (var index = 0; index < maxCapacity; index++)
            itemStorageItemViews.Add(ProgressionGrid.AddChild(new ItemStorageItemView(index, slot => OnClickItem?.Invoke(slot))));
    }

    /// <summary>Shows what each slot is: full, empty, for sale or locked.</summary>
    public void ConfigurePopup(IReadOnlyList<ItemModel> items, int currentCapacity, int maxCapacity, int slotPurchasePrice, bool canPurchase)
    {
        for (var index = 0; index < maxCapacity; index++)
        {
            var slot = itemStorageItemViews[index];
            if (index < items.Count)
                slot.SetFull(items[index]);
            else if (index < currentCapacity)
                slot.SetEmpty();
            else if (index == currentCapacity)
                slot.SetBuyLocked(slotPurchasePrice);
            else
                slot.SetLocked();
            slot.SetAddSlotAvailable(canPurchase);
        }
    }

    /// <summary>An item arrives in its slot.</summary>
    public void AddItem(ItemModel item, int index)
    {
        var slot = itemStorageItemViews[index];
        slot.SetFull(item);
        NewestSlot = slot;
        var image = slot.ItemImage;
        image.Fade = 0;
        Tweens.Delayed(GameParameters.Current.StorageItemAddedDelay, () => image.Fade = 1).Owner(image);
    }

    /// <summary>Opens the panel, says that it is full and scrolls to the slot that can be bought.</summary>
    public void ShowFullStorageMessageAndScroll()
    {
        if (IsOpen)
            Say();
        else
            Show(Say);

        void Say()
        {
            var message = Element.Parent!.AddChild(new MessageBubble("The storage is full") { At = Side.Bottom });
            message.Position = Owner.Position + new Vector3(0, fullPanelHeight + 30, 0);
            message.Play();
            Sounds.Play("board-full");
            if (itemStorageItemViews.Find(static slot => slot.AbleToBuy) is { } forSale)
                EventManager.TriggerEvent(new CoreScrollViewSnapEvent(ScrollViewType.STORAGE, forSale, false));
        }
    }

    public void Show(Action? doneShowAnimationCallback = null)
    {
        if (IsOpen)
            return;
        IsOpen = Owner.Active = true;
        Sounds.Play("popup-open");
        Unroll(fullPanelHeight).OnCompleted(() =>
        {
            EventManager.TriggerEvent(new ItemStorageShownEvent());
            doneShowAnimationCallback?.Invoke();
        });
    }

    public void Hide()
    {
        if (!IsOpen)
            return;
        IsOpen = false;
        Sounds.Play("popup-close");
        Unroll(0).OnCompleted(() =>
        {
            Owner.Active = false;
            EventManager.TriggerEvent(new ItemStorageHiddenEvent());
        });
    }

    protected override void OnCreated() => fullPanelHeight = Element.Size.Y;

    /// <summary>Closed at once when the player turns to something else.</summary>
    protected override void OnDisabled()
    {
        Tweens.Kill(this);
        IsOpen = Owner.Active = false;
        Element.Size = Element.Size with { Y = 0 };
    }

    private Tween Unroll(float height)
    {
        Tweens.Kill(this);
        return Element.SizeTo(Element.Size with { Y = height }, PanelAnimationDuration).Ease(Ease.OutCubic).Owner(this);
    }
}
