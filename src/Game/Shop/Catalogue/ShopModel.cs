using System.Diagnostics.CodeAnalysis;

namespace Nimbara.Shop;

/// <summary>What the shop sells, shelf by shelf.</summary>
public sealed class ShopModel : Model
{
    public List<ShopGroupDefinition> ShopGroups { get; init; } = [];

    public bool TryGetGroupDefinitionByID(ShopID id, [NotNullWhen(true)] out ShopGroupDefinition? group)
    {
        group = ShopGroups.Find(candidate => candidate.groupShopID.GroupEqual(id));
        return group is not null;
    }

    public bool TryGetItemDefinitionByID(ShopID id, [NotNullWhen(true)] out ShopItemDefinition? item)
    {
        item = null;
        return TryGetGroupDefinitionByID(id, out var group) && group.TryGetItemDefinitionByID(id, out item);
    }
}
