namespace Nimbara.Shop;

/// <summary>Names an item of the shop, or with an empty item id a whole group.</summary>
public readonly record struct ShopID(string? GroupID, string? ItemID)
{
    public bool Equal(ShopID other) => this == other;

    public bool GroupEqual(ShopID other) => GroupID == other.GroupID;

    public override string ToString() =>
        $"{(string.IsNullOrEmpty(GroupID) ? "No GroupID" : GroupID)} | {(string.IsNullOrEmpty(ItemID) ? "No ItemID" : ItemID)}";
}
