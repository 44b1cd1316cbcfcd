using System.Globalization;

namespace Nimbara.ItemStorage;

/// <summary>A slot of the storage: with an item, empty, for sale or locked.</summary>
public sealed class ItemStorageItemView : Element
{
    private static readonly Color free = Color.Hex("E7F1F0");
    private static readonly Color closed = Color.Hex("CFDFE1");

    private readonly Shape ground = new() { Corner = 22 };
    private readonly Button itemStorageButton = new();
    private readonly Element item;
    private readonly Element lockedDecoration;

    private readonly AmountButton unlockButton = new("Buy slot", ButtonTone.Yellow, 28)
    {
        Margin = new(4, 22, 4, 18), Active = false, Picture = CurrencyLook.PictureOf(CurrencyType.PREMIUM),
    };

    /// <param name="index">The number of the slot.</param>
    /// <param name="clicked">Gets the number when the slot is tapped.</param>
    public ItemStorageItemView(int index, Action<int> clicked) : base($"Slot {index + 1}")
    {
        item = new Element("Item") { Margin = 10, Components = { ItemImage } };
        lockedDecoration = new Element("Lock") { Size = new(38), Components = { new Picture("icons/lock") { Color = Color.Hex("8FA9B0") } } };
        itemStorageButton.Clicked.Add(() => clicked(index));
        unlockButton.Clicked.Add(OnClickBuySlotButton);
        Components.Add(ground);
        Components.Add(itemStorageButton);
        Children.Add([item, lockedDecoration, unlockButton]);
    }

    public Picture ItemImage { get; } = new();

    /// <summary>Whether it is the next slot for sale.</summary>
    public bool AbleToBuy { get; private set; }

    public void SetFull(ItemModel model)
    {
        AssetLoader.LoadItemSprite(ItemImage, model);
        Show(Color.White, isOpen: true, hasItem: true);
    }

    public void SetEmpty() => Show(free, isOpen: true);

    public void SetBuyLocked(int purchasePrice)
    {
        Show(free, isForSale: true);
        AbleToBuy = true;
        unlockButton.Amount = purchasePrice.ToString(CultureInfo.InvariantCulture);
    }

    public void SetLocked() => Show(closed, isLocked: true);

    public void SetAddSlotAvailable(bool available) => unlockButton.Interactable = available;

    /// <summary>The wallet offers crystals to a player who has too few.</summary>
    private void OnClickBuySlotButton() => EventManager.TriggerEvent(new ItemStorageAddSlotEvent(showPopUpIfPurchaseFails: true, OnBuyStorageSlot));

    private void OnBuyStorageSlot()
    {
        AbleToBuy = false;
        Sounds.Play("buy-slot");
    }

    private void Show(Color color, bool isOpen = false, bool hasItem = false, bool isForSale = false, bool isLocked = false)
    {
        ground.Fill = color;
        ground.Border = hasItem ? new(3, Palette.Hairline) : default;
        itemStorageButton.Enabled = isOpen;
        item.Active = hasItem;
        unlockButton.Active = isForSale;
        lockedDecoration.Active = isLocked;
        AbleToBuy = false;
    }
}
