/*
 * Saves the shop as groups of items, each group with its refresh timer and counter. Loading keeps
 * the groups as a list in saved order, but makes each group's items a lookup by item id.
 * Duplicates are therefore dropped only among the items of one group, not among groups.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Nimbara.Generated.V1;

/// <summary>What the shop still has, group by group.</summary>
[ProtoContract]
public sealed class Shop : Extensible, IStateMessage<ShopState>
{
    [ProtoMember(1)]
    public List<ShopGroup> ShopGroups { get; set; } = [];

    /// <summary>
    /// The same item id may stand in two groups, as each group has its own lookup. Within one, the
    /// first entry wins and its remaining count is kept.
    /// </summary>
    public ShopState ToClientState() => new()
    {
        Groups = [.. ShopGroups.Select(group => new ShopGroupState
        {
            refreshTimerState = new(group.RefreshTimer),
            groupShopID = new(group.GroupId, ""),
            RefreshCounter = group.RefreshCounter,
            items = group.ShopItems.ToFirstWins(item => item.ItemId, item => new ShopItemState
            {
                remainingItems = item.RemainingItems,
                itemShopID = new(item.GroupId, item.ItemId),
                IsItemPurchased = item.IsItemPurchased,
            }),
        })],
    };
}

[ProtoContract]
public sealed class ShopGroup : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string GroupId { get; set; } = "";

    [ProtoMember(2)]
    public OperationSaveData? RefreshTimer { get; set; }

    [ProtoMember(3)]
    public List<ShopItem> ShopItems { get; set; } = [];

    /// <summary>Refreshes that the player bought.</summary>
    [ProtoMember(4)]
    public int RefreshCounter { get; set; }
}

[ProtoContract]
public sealed class ShopItem : Extensible
{
    /// <summary>
    /// The loaded item's shop id is built from this value, not from the id of the group that holds
    /// it, so the two should agree.
    /// </summary>
    [ProtoMember(1), DefaultValue("")]
    public string GroupId { get; set; } = "";

    [ProtoMember(2), DefaultValue("")]
    public string ItemId { get; set; } = "";

    /// <summary>-1 for no limit.</summary>
    [ProtoMember(3)]
    public int RemainingItems { get; set; }

    [ProtoMember(4)]
    public bool IsItemPurchased { get; set; }
}
