namespace Nimbara.Rewards;

// Grants each kind of reward.
public sealed partial class RewardManager
{
    private const string CurrencyRewardAnalyticsDetail = "reward";

    /// <summary>The context of what a mission gives and costs.</summary>
    internal const string MissionContext = "mission";

    private void OnReward(RewardEvent e)
    {
        // The pop-up holds the displays back, so it comes before anything changes.
        if (e.RewardPopupType != RewardPopupType.None && e.Rewards.Count > 0)
            ShowRewardPopup(e);
        if (e.IsGranted)
            return;
        foreach (var reward in e.Rewards)
            Grant(reward, e.Context);
    }

    private void Grant(Reward reward, string context)
    {
        var text = reward.RewardValueString ?? "";
        switch (reward.RewardType)
        {
            case RewardType.COMMON or RewardType.PREMIUM or RewardType.ENERGY or RewardType.XP or RewardType.ALTERNATE:
                if (reward.RewardValueInt > 0 && reward.TryGetCurrencyAmount(out var amount))
                    GrantCurrency(amount, context);
                break;

            case RewardType.MERGE_ITEM when text.Length > 0:
                GrantItem(reward);
                break;

            case RewardType.CREATURE_ENABLE when TryGetCreature(reward, out var creature):
                EventManager.TriggerEvent(new EnableCreatureEvent(creature, context));
                break;

            case RewardType.CREATURE when TryGetCreature(reward, out var creature):
                EventManager.TriggerEvent(new CreatureUnlockEvent(creature, context, true));
                break;

            case RewardType.COMPANION_MISSION:
                EventManager.TriggerEvent(new AddCompanionMissionEvent(text));
                break;

            case RewardType.UPGRADE when upgradesModel.TryGetUpgrade(text, out var upgrade):
                RewardUpgrade(upgrade);
                break;

            case RewardType.UPGRADE:
                Log.Warning($"{LogTag} Unable to reward {reward.RewardType}, upgrade {text} not found.");
                break;

            case RewardType.TETHER or RewardType.CREATURE_TRAIT when text.Length == 0:
                Log.Warning($"{LogTag} Unable to reward {reward.RewardType}, empty string value.");
                break;

            case RewardType.TETHER:
                EventManager.TriggerEvent(new TetherItemRewardEvent(text, context));
                break;

            case RewardType.CREATURE_TRAIT:
                EventManager.TriggerEvent(new CreatureTraitUnlockEvent(text));
                break;

            case RewardType.DECODE or RewardType.SPEEDUP:
                EventManager.TriggerEvent(new FinishSpeedupOrDecodeEvent());
                break;
        }
    }

    private static void GrantCurrency(CurrencyAmount amount, string context)
    {
        var value = (int)amount.Value;
        var balance = (int)CurrencyManager.BalanceOf(amount.Type);
        switch (amount.Type)
        {
            case CurrencyType.COMMON:
                AnalyticsService.Current.TrackCoinTransaction(value, hasSpent: false, context, CurrencyRewardAnalyticsDetail);
                break;
            case CurrencyType.PREMIUM:
                AnalyticsService.Current.TrackPremiumTransaction(value, hasSpent: false, context, CurrencyRewardAnalyticsDetail);
                break;
            case CurrencyType.ENERGY:
                AnalyticsService.Current.TrackReceiveEnergy(value, balance, context);
                break;
            case CurrencyType.XP:
                AnalyticsService.Current.TrackRecieveXP(value, balance, context);
                break;
        }

        CurrencyManager.Instance?.AddCurrency(amount);
    }

    private void GrantItem(Reward reward)
    {
        if (ItemOf(reward) is { } item)
            giftController?.AddGift(item);
        else
            Log.Warning($"{LogTag} Unable to find Merge Item for reward, {reward.RewardValueString}");
        Save();
    }

    /// <summary>It is named by its own id, or by its tree and level.</summary>
    private ItemModel? ItemOf(Reward reward)
    {
        var id = reward.RewardType == RewardType.MERGE_ITEM ? reward.RewardValueString ?? "" : "";
        return availableMergeTrees.TryGetMergeItem(id, out var item)
            || availableMergeTrees.TryGetMergeItem(new ItemID(id, reward.RewardValueInt), out item) ? item : null;
    }

    private static bool TryGetCreature(Reward reward, out CreatureType creature)
    {
        if (reward.TryGetCreatureType(out creature))
            return true;
        Log.Warning($"{LogTag} Unable to reward {reward.RewardType}, creature type not found.");
        return false;
    }

    /// <summary>A rewarded ad was watched. Its reward is no event that others hear, so the HUD does not flash for it.</summary>
    private void OnProcessAdFromReward(ProcessRewardFromAdEvent e)
    {
        var unit = e.RewardedAdUnitData;
        if (!Enum.TryParse<RewardType>(unit.RewardType, ignoreCase: true, out var type))
            Log.Error($"{LogTag} Unable to parse reward type for rewarded ad. [{unit.RewardType}] Proceed with default values.");
        var reward = new Reward(type, unit.RewardValueInt, unit.RewardValueString) { RewardDisplayPopup = unit.DisplayPopup };
        AnalyticsService.Current.TrackAdComplete(type.ToString(), reward.RewardValueInt, unit.AdUnitName, e.Revenue);
        OnReward(new RewardEvent(reward, "ad", reward.RewardDisplayPopup ? RewardPopupType.Alternate : RewardPopupType.None));
    }

    private void ShowRewardPopup(RewardEvent e)
    {
        if (e.RewardPopupType is not (RewardPopupType.General or RewardPopupType.Alternate))
        {
            Log.Warning($"Invalid RewardPopupType [{e.RewardPopupType}] specified for ShowRewardPopup. Not showing popup.");
            return;
        }

        if (!e.Rewards.Exists(static reward => reward.IsShown))
        {
            // Releases those that wait for the end of the pop-up.
            EventManager.TriggerEvent(new PopupRewardPopupClosedEvent());
            return;
        }

        var isAlternate = e.RewardPopupType == RewardPopupType.Alternate;
        // Rewards that were granted earlier are on the displays already.
        if (isAlternate && !e.IsGranted)
            EventManager.TriggerEvent(new CurrencySetUpdateViewsAutomaticallyEvent(false));
        EventManager.TriggerEvent(new PopupShowEvent<RewardPopupData>(
            isAlternate ? PopupTemplateType.AlternateRewardPopup : PopupTemplateType.RewardPopup,
            e.PopupTitle, REWARD_POPUP_ID,
            popupData: new PopupData<RewardPopupData>(new RewardPopupData(e, e.BundleShopItemAsset.Length > 0, ItemOf)),
            closeCallback: LetViewsFollow, closeOnModalTap: false, showModal: !isAlternate, showCloseButton: false,
            playAnimationOnClose: true, useSafeArea: false));
    }

    private static void LetViewsFollow()
    {
        EventManager.TriggerEvent(new CurrencySetUpdateViewsAutomaticallyEvent(true));
        EventManager.TriggerEvent(new CurrencyUpdateViewsEvent());
    }
}
