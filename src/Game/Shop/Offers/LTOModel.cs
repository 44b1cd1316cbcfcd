namespace Nimbara.Shop;

/// <summary>What is on offer for a while.</summary>
public sealed class LTOModel : Model
{
    public List<LTOItemModel> LTOItemModels { get; init; } = [];
}
