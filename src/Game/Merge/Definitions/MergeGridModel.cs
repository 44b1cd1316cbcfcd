namespace Drennic.Merge;

/// <summary>The board as it was authored: its size, its trees, its first items.</summary>
public sealed class MergeGridModel : Model
{
    public string DisplayName { get; init; } = "";

    public MergeTreeModelList MergeTreeModelList_Dev { get; init; } = new();

    public MergeTreeModelList MergeTreeModelList_Staging { get; init; } = new();

    /// <summary>Columns and rows.</summary>
    public Vector2Int GridSize { get; init; }

    /// <summary>The template of the board.</summary>
    public string MergeGridViewAsset { get; init; } = "";

    public TileModel TileModel { get; init; } = new();

    /// <summary>The price of an item from a producer or a temporary generator.</summary>
    public CurrencyAmount EnergyCostForItemSpawn { get; init; }

    /// <summary>Fills a new board when there is no starting board.</summary>
    public string DefaultMergeTreeId { get; init; } = "";

    public MergeGridDefinition? StartingGrid { get; init; }

    public MergeGridDefinition? DevStartingGrid { get; init; }

    /// <summary>Stands in for a saved item that nothing can replace.</summary>
    public ItemModel? MissingItemModel { get; init; }

    /// <summary>The trees of the content set that is played.</summary>
    public MergeTreeModelList MergeTreeModelList =>
        PrefsUtil.GetBool(PrefsUtil.DEV_STORY) ? MergeTreeModelList_Dev : MergeTreeModelList_Staging;

    public IReadOnlyList<MergeTreeModel> AvailableMergeTrees => MergeTreeModelList.MergeTrees;

    public MergeTreeModel? GetMergeTree(string ID)
    {
        if (MergeTreeModelList.TryGetTree(ID, out var tree))
            return tree;
        Log.Error($"Missing Merge Tree for ID: {ID}");
        return null;
    }
}
