/*
 * Saves waiting gifts, upgrades and the number of unclaimed levels. Loading keeps the gifts in
 * their saved order and makes the upgrades a lookup from id to unlocked flag.
 */
using ProtoBuf;

namespace Nimbara.Generated.V1;

/// <summary>Gifts that wait, upgrades, and levels whose reward is not claimed.</summary>
[ProtoContract]
public sealed class Rewards : Extensible, IStateMessage<RewardsState>
{
    /// <summary>Newest first.</summary>
    [ProtoMember(1)]
    public List<ItemID> GiftStack { get; set; } = [];

    [ProtoMember(2)]
    public List<Upgrade> Upgrades { get; set; } = [];

    [ProtoMember(3)]
    public int UnclaimedLevels { get; set; }

    /// <summary>
    /// The first entry for an upgrade wins, whatever its flag: locked and then unlocked for the
    /// same id loads as locked, with a warning.
    /// </summary>
    public RewardsState ToClientState() => new()
    {
        GiftStack = [.. GiftStack.Select(item => (Drennic.Merge.ItemID)item)],
        Upgrades = Upgrades.ToFirstWins(upgrade => (UpgradeId)upgrade.UpgradeId, upgrade => upgrade.IsUnlocked),
        UnclaimedLevels = UnclaimedLevels,
    };
}

[ProtoContract]
public sealed class Upgrade : Extensible
{
    [ProtoMember(1)]
    public int UpgradeId { get; set; }

    [ProtoMember(2)]
    public bool IsUnlocked { get; set; }
}
