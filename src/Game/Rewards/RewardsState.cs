namespace Nimbara.Rewards;

/// <summary>Gifts that wait, upgrades, and levels whose reward is not claimed.</summary>
public sealed class RewardsState : FeatureState<V1.Rewards>
{
    /// <summary>Newest first.</summary>
    public List<ItemID> GiftStack { get; set; } = [];

    public Dictionary<UpgradeId, bool> Upgrades { get; set; } = [];

    public int UnclaimedLevels { get; set; }

    /// <summary>Everything is unlocked in a game without upgrades.</summary>
    public bool IsUnlocked(UpgradeId upgradeId) =>
        !GameParameters.Current.EnableUpgrades || Upgrades.GetValueOrDefault(upgradeId);

    public void UnlockUpgrade(UpgradeId upgradeId) => Upgrades[upgradeId] = true;

    public void DEBUG_LockUpgrade(UpgradeId upgradeId) => Upgrades[upgradeId] = false;

    public override V1.Rewards ToProtoBufV1() => new()
    {
        GiftStack = [.. GiftStack.Select(item => (V1.ItemID)item)],
        Upgrades = [.. Upgrades.Select(upgrade => new V1.Upgrade { UpgradeId = (int)upgrade.Key, IsUnlocked = upgrade.Value })],
        UnclaimedLevels = UnclaimedLevels,
    };
}
