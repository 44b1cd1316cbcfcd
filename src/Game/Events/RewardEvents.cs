namespace Drennic.Events;

/// <summary>Puts an item on top of the gift stack; with none, the size of the stack is only told again.</summary>
public sealed class AddGiftEvent(ItemModel? giftItemModel) : CoreGameEvent
{
    public ItemModel? GiftItemModel { get; } = giftItemModel;
}

/// <summary>Asks whether an item waits on the gift stack; answered at once.</summary>
public sealed class HasGiftEvent(string targetItemID, Action<bool>? callback) : CoreGameEvent
{
    public string TargetItemID { get; } = targetItemID;
    public Action<bool>? Callback { get; } = callback;
}

/// <summary>The size of the gift stack changed.</summary>
public sealed class GiftQueueUpdatedEvent(int queueSize) : CoreGameEvent
{
    public int QueueSize { get; } = queueSize;
}

/// <summary>Grants rewards, in order, and shows them when a pop-up is asked for.</summary>
/// <param name="reward">What to grant.</param>
/// <param name="context">Where it comes from, such as "mission".</param>
/// <param name="rewardPopupType">The pop-up; none is shown for an empty list.</param>
/// <param name="popupTitle">The pop-up's title.</param>
/// <param name="bundleShopItemAsset">The picture of a shop bundle, or empty.</param>
/// <param name="autoPlayWhiteEffect">Lets the HUD flash for the currencies among the rewards.</param>
public sealed class RewardEvent(
    List<Reward> reward,
    string context = "",
    RewardManager.RewardPopupType rewardPopupType = RewardManager.RewardPopupType.None,
    string popupTitle = RewardEvent.DEFAULT_REWARD_POPUP_TITLE,
    string bundleShopItemAsset = "",
    bool autoPlayWhiteEffect = true) : CoreGameEvent
{
    public const string DEFAULT_REWARD_POPUP_TITLE = "Reward";

    public RewardEvent(
        Reward reward,
        string context = "",
        RewardManager.RewardPopupType rewardPopupType = RewardManager.RewardPopupType.None,
        string popupTitle = DEFAULT_REWARD_POPUP_TITLE,
        string bundleShopItemAsset = "",
        bool autoPlayWhiteEffect = true)
        : this([reward], context, rewardPopupType, popupTitle, bundleShopItemAsset, autoPlayWhiteEffect) { }

    public List<Reward> Rewards { get; } = reward;
    public string Context { get; } = context;
    public RewardManager.RewardPopupType RewardPopupType { get; } = rewardPopupType;
    public string PopupTitle { get; } = popupTitle;
    public string BundleShopItemAsset { get; } = bundleShopItemAsset;
    public bool AutoPlayWhiteEffect { get; } = autoPlayWhiteEffect;

    /// <summary>They were given at once, so that no closed program can lose them; now they are only shown.</summary>
    public bool IsGranted { get; init; }
}

/// <summary>An upgrade is unlocked.</summary>
public sealed class UnlockUpgradeEvent(UpgradeId upgradeId) : CoreGameEvent
{
    public UpgradeId UpgradeId { get; } = upgradeId;
}

/// <summary>Locks an upgrade again.</summary>
public sealed class DEBUG_LockUpgradeEvent(UpgradeId upgradeId) : CoreGameEvent
{
    public UpgradeId UpgradeId { get; } = upgradeId;
}

/// <summary>Finishes the speed-up or decode that waits on the merge board: its price was paid.</summary>
public sealed class FinishSpeedupOrDecodeEvent : CoreGameEvent;

/// <summary>The player reached a level.</summary>
public sealed class LevelUpEvent(int level, RewardModel? levelReward) : CoreGameEvent
{
    public int Level { get; set; } = level;
    public RewardModel? LevelReward { get; set; } = levelReward;
}

/// <summary>The player claimed a level-up.</summary>
public sealed class LevelUpClaimedEvent : CoreGameEvent;
