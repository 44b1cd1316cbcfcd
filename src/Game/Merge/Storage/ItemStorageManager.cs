using System.Collections;

namespace Nimbara.ItemStorage;

/// <summary>Keeps items that are not on the board, each with its whole state, in slots that are bought one by one.</summary>
public sealed class ItemStorageManager : Component
{
    /// <summary>What the slots hold: each entry describes the saved one at the same place.</summary>
    private readonly List<ItemModel> storedItems = [];

    private readonly Subscriptions subscriptions = new();
    private ItemStorageState storageState = new();

    /// <summary>The panel with the slots.</summary>
    public ItemStoragePopup? itemStoragePopup { get; set; }

    public bool IsStorageFull => storedItems.Count >= CurrentStorageCapacity;

    public int CurrentStorageCapacity => storageState.storageCapacity;

    public int maxStorageCapacity => storageStartCapacity + slotUnlockCost.Count;

    /// <summary>The price of the next slot, in premium currency.</summary>
    public int CurrentPurchasePrice
    {
        get
        {
            if (slotUnlockCost.Count == 0)
            {
                Log.Error("Unable to get current purchase slot price.");
                return 0;
            }

            if (CurrentStorageCapacity < storageStartCapacity)
            {
                Log.Error($"Current storage capacity is lower than starting capacity {CurrentStorageCapacity} < {storageStartCapacity}");
                return 0;
            }

            return slotUnlockCost[Math.Min(CurrentStorageCapacity - storageStartCapacity, slotUnlockCost.Count - 1)];
        }
    }

    /// <summary>Slots that were bought stay, even if the content now offers fewer.</summary>
    private int SlotCount => Math.Max(maxStorageCapacity, CurrentStorageCapacity);

    private static int storageStartCapacity => MergeGameConfig.Current.ItemStorageStartingCapacity;

    private static List<int> slotUnlockCost => MergeGameConfig.Current.ItemStorageUnlockSlotPrice;

    public void Initialize(MergeGridModel mergeGridModel, DeprecationMap deprecations)
    {
        storedItems.Clear();
        storageState = GameStateManager.Instance?.ItemStorageState ?? new ItemStorageState();
        if (CurrentStorageCapacity == 0)
        {
            Log.Info($"Setting storage capacity to starting value [{storageStartCapacity}]");
            storageState.storageCapacity = storageStartCapacity;
            Save();
        }

        foreach (var saved in storageState.storedItems.ToArray())
        {
            if (deprecations.GetItem(mergeGridModel.MergeTreeModelList, new ItemID(saved.MergeTreeId ?? "", saved.Level)) is { } item)
                storedItems.Add(item);
            else
                storageState.storedItems.Remove(saved);
        }

        if (itemStoragePopup is null)
            return;
        itemStoragePopup.Owner.Active = false;
        BindView(itemStoragePopup);
    }

    public void Bind()
    {
        subscriptions.Add<ShowItemStorageEvent>(ShowPopUpStart);
        subscriptions.Add<HideItemStorageEvent>(_ => HideStorageView());
        subscriptions.Add<ItemStorageAddSlotEvent>(AddSlot);
    }

    public void Unbind() => subscriptions.End();

    public void BindView(ItemStoragePopup popup)
    {
        itemStoragePopup = popup;
        popup.Initialize(SlotCount);
        RefreshPopup();
        popup.OnClickItem += OnSlotTapped;
    }

    public IReadOnlyList<ItemModel> GetStoredItems() => storedItems;

    public int GetEmptySlotsCount() => Math.Max(0, CurrentStorageCapacity - storedItems.Count);

    /// <summary>Stores the item of a tile, which the caller then empties; false when there is no slot for it.</summary>
    public bool AddItem(ItemController itemController)
    {
        if (itemController.Model is not { } item)
            return false;
        if (IsStorageFull)
        {
            itemStoragePopup?.ShowFullStorageMessageAndScroll();
            return false;
        }

        storedItems.Add(item);
        itemStoragePopup?.AddItem(item, storedItems.Count - 1);
        storageState.storedItems.Add(itemController.SaveStateData());
        Save();
        return true;
    }

    public (ItemModel Item, ItemState State) TakeOutItem(int index)
    {
        var taken = (storedItems[index], storageState.storedItems[index]);
        storedItems.RemoveAt(index);
        storageState.storedItems.RemoveAt(index);
        RefreshPopup();
        Save();
        return taken;
    }

    /// <summary>The first stored item of this definition.</summary>
    public (ItemModel Item, ItemState State) TakeOutItem(ItemModel item) => TakeOutItem(storedItems.IndexOf(item));

    /// <summary>Turns every stored item of a tree into another one, which keeps its state.</summary>
    public void ReplaceMergeTreeItemsWithItem(string mergeTreeID, ItemModel itemModel)
    {
        for (var index = 0; index < storedItems.Count; index++)
        {
            if (storedItems[index].MergeTreeID != mergeTreeID)
                continue;
            storedItems[index] = itemModel;
            storageState.storedItems[index].MergeTreeId = itemModel.MergeTreeID;
            storageState.storedItems[index].Level = itemModel.Level;
        }

        Save();
        RefreshPopup();
    }

    public void RefreshPopup() => itemStoragePopup?.ConfigurePopup(
        storedItems, CurrentStorageCapacity, SlotCount,
        CurrentStorageCapacity < maxStorageCapacity ? CurrentPurchasePrice : 0, canPurchase: true);

    public void ShowStorageView() => itemStoragePopup?.Show();

    public void HideStorageView() => itemStoragePopup?.Hide();

    /// <summary>The storage button of the board.</summary>
    public void StorageButtonBehaviour()
    {
        if (itemStoragePopup is { IsOpen: true })
            HideStorageView();
        else
            EventManager.TriggerEvent(new ShowItemStorageEvent());
    }

    /// <summary>Buys one more slot.</summary>
    public void AddSlot(ItemStorageAddSlotEvent evt)
    {
        if (CurrentStorageCapacity >= maxStorageCapacity || CurrencyManager.Instance is not { } wallet
            || !wallet.SpendCurrency(CurrencyType.PREMIUM, CurrentPurchasePrice, "merge_board", "", evt.ShowPopUpIfPurchaseFails))
            return;

        evt.CallBack?.Invoke();
        storageState.storageCapacity++;
        Save();
        RefreshPopup();
    }

    private void OnSlotTapped(int index)
    {
        if (index >= 0 && index < storedItems.Count)
            EventManager.TriggerEvent(new ItemStorageTapEvent(index));
    }

    private void ShowPopUpStart(ShowItemStorageEvent evt)
    {
        if (evt.Delay > 0)
            Run(ShowLater(evt.Delay));
        else
            ShowStorageView();
    }

    private IEnumerator ShowLater(float delay)
    {
        yield return Wait.Seconds(delay);
        ShowStorageView();
    }

    private void Save()
    {
        if (GameStateManager.Instance is not null)
            _ = storageState.Save();
    }
}
