using Drennic.Merge;

namespace Nimbara.ItemStorage;

/// <summary>The panel with the slots of the item storage.</summary>
public sealed class ItemStoragePopup : View
{
    /// <summary>A slot was tapped, whatever it holds.</summary>
    public Action<int>? OnClickItem { get; set; }

    /// <summary>Builds a slot for each that can ever be had.</summary>
    public void Initialize(int maxCapacity) { }

    /// <summary>Shows what each slot is: full, empty, for sale or locked.</summary>
    public void ConfigurePopup(IReadOnlyList<ItemModel> items, int currentCapacity, int maxCapacity, int slotPurchasePrice, bool canPurchase) { }

    /// <summary>An item arrives in its slot.</summary>
    public void AddItem(ItemModel item, int index) { }

    /// <summary>Opens the panel, says that it is full and scrolls to the slot that can be bought.</summary>
    public void ShowFullStorageMessageAndScroll() { }

    public void Show(Action? doneShowAnimationCallback = null) => Owner.Active = true;

    public void Hide() => Owner.Active = false;
}
