using System.Diagnostics.CodeAnalysis;

namespace Drennic.Merge;

/// <summary>The merge trees of a content set.</summary>
public sealed class MergeTreeModelList
{
    public IReadOnlyList<MergeTreeModel> MergeTrees { get; init; } = [];

    public bool TryGetTree(string? treeID, [NotNullWhen(true)] out MergeTreeModel? tree)
    {
        tree = null;
        foreach (var candidate in MergeTrees)
        {
            if (candidate.MergeTreeID == treeID)
            {
                tree = candidate;
                return true;
            }
        }

        return false;
    }

    /// <summary>By the item's own id, such as "beacon_3".</summary>
    public bool TryGetMergeItem(string? itemID, [NotNullWhen(true)] out ItemModel? item)
    {
        item = null;
        foreach (var tree in MergeTrees)
        {
            foreach (var candidate in tree.MergeItems)
            {
                if (candidate.ItemID == itemID)
                {
                    item = candidate;
                    return true;
                }
            }
        }

        return false;
    }

    public bool TryGetMergeItem(ItemID itemID, [NotNullWhen(true)] out ItemModel? item)
    {
        item = TryGetTree(itemID.MergeTreeId, out var tree) ? tree.GetMergeItemByLevel(itemID.Level) : null;
        return item is not null;
    }
}
