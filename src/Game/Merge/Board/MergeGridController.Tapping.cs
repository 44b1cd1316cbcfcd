namespace Drennic.Merge;

// What a tap does, and what the buttons of the info bar ask for.
public sealed partial class MergeGridController
{
    /// <summary>The item that a rewarded ad will speed up or free.</summary>
    private ItemController? queuedRewardTarget;

    /// <summary>The first tap selects, the next one acts.</summary>
    private void OnItemTapped(MergeItemTapEvent e)
    {
        var tapped = e.Item;
        if (tapped.GridPosition != selectedGridPosition)
        {
            EventManager.TriggerEvent(new MergeItemSelectedEvent(tapped));
        }
        else if (tapped is { IsResource: true, IsBubble: false })
        {
            CollectResource(tapped);
        }
        else if (tapped is { Model.IsTypeOfProducer: true, IsBubble: false })
        {
            if (tapped.HasProducedItems)
                ClaimItemFromProducer(tapped, allowBoardFullPopUp: true);
            else
                tapped.ShowEmptyEffect();
        }
        else if (tapped is { Model.IsGenerator: true, IsBubble: false })
        {
            UseChest(tapped, allowBoardFullPopUp: true);
        }
        else
        {
            EventManager.TriggerEvent(new MergeItemDeselectEvent());
        }
    }

    private void OnSelected(MergeItemSelectedEvent e) => selectedGridPosition = e.Item.GridPosition;

    private void OnDeselect(MergeItemDeselectEvent e) => selectedGridPosition = nowhere;

    private void OnInfoAction(MergeItemInfoActionEvent e)
    {
        if (e.Item is not { IsEmpty: false } item)
            return;

        switch (e.EvtType)
        {
            case MergeItemInfoActionEvent.EventType.Buy:
                Buy(item);
                break;
            case MergeItemInfoActionEvent.EventType.Sell:
                item.SellItem();
                break;
            case MergeItemInfoActionEvent.EventType.Ad when item.IsBubble:
                WatchAd(item, RewardManager.AdPlacement.REWARDED_DECODE);
                break;
            case MergeItemInfoActionEvent.EventType.Ad when CanSpeedUp(item):
                WatchAd(item, RewardManager.AdPlacement.REWARDED_SPEEDUP);
                break;
        }

        EventManager.TriggerEvent(new MergeItemDeselectEvent());
        EventManager.TriggerEvent(new MergeGridUpdateRequestEvent(false));
    }

    /// <summary>Whether it has a refill or an unlocking that can be finished at once.</summary>
    public static bool CanSpeedUp(ItemController item) =>
        item.IsChestUnlocking || item is { Model.IsTypeOfProducer: true, HasProducedItems: false };

    private void WatchAd(ItemController item, string placement)
    {
        queuedRewardTarget = item;
        EventManager.TriggerEvent(new ShowRewardedAdUnitEvent(placement));
    }

    private void Buy(ItemController item)
    {
        if (item.IsBubble)
            item.BuyBubble();
        else if (CanSpeedUp(item) && PaySpeedUp(GetSpeedUpPrice(item)))
            SpeedUp(item);
    }

    /// <summary>The price of finishing the running refill or unlocking. It does not fall while the tutorial teaches it.</summary>
    public static int GetSpeedUpPrice(ItemController item)
    {
        var lesson = item.IsChestUnlocking ? TutorialSequenceID.CHEST_SEQUENCE : TutorialSequenceID.GENERATOR_SPEED_UP_SEQUENCE;
        return GameStateManager.Instance?.TutorialState.IsInProgress(lesson) == true ? item.Model!.GeneratorSpeedCost : item.AdaptiveGeneratorSpeedCost;
    }

    private static bool PaySpeedUp(int price)
    {
        var currency = MergeGameConfig.ParseCurrency(MergeGameConfig.Current.DefaultSpeedupCurrency);
        return CurrencyManager.Instance?.SpendCurrency(currency, price, context: "", detail: "", showPopUpIfPurchaseFails: true) ?? false;
    }

    private static void SpeedUp(ItemController item)
    {
        if (item.IsChestUnlocking)
            item.OnChestUnlocked();
        else
            item.FillGenerator();
    }

    /// <summary>The ad was watched.</summary>
    private void OnFinishSpeedupOrDecode(FinishSpeedupOrDecodeEvent e)
    {
        if (queuedRewardTarget is not { IsEmpty: false } item)
            return;
        if (item.IsBubble)
            item.FreeBubble();
        else if (CanSpeedUp(item))
            SpeedUp(item);
        // A task may ask for what was in the bubble.
        TellUpdate();
    }
}
