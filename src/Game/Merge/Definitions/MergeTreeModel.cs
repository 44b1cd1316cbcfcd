using System.Diagnostics.CodeAnalysis;

namespace Drennic.Merge;

/// <summary>A chain of items: two of a level make one of the next.</summary>
public sealed class MergeTreeModel : Model
{
    public string MergeTreeID { get; init; } = "";

    public string DisplayName { get; init; } = "";

    /// <summary>From the lowest level up; at least one.</summary>
    public IReadOnlyList<ItemModel> MergeItems { get; init; } = [];

    public Color DebugColor { get; init; }

    /// <summary>Tasks may ask for its items.</summary>
    public bool CanUseForTaskGeneration { get; init; } = true;

    public int ItemCount => MergeItems.Count;

    public int HightestLevelofMergeTree => MergeItems[^1].Level;

    public bool IsValidItem(int level) => level >= 1 && level <= ItemCount && GetMergeItemByLevel(level) is not null;

    public ItemModel? GetMergeItemByLevel(int level)
    {
        foreach (var item in MergeItems)
        {
            if (item.Level == level)
                return item;
        }

        return null;
    }

    /// <summary>The generator whose level is nearest; of two as near, the lower.</summary>
    public bool TryGetGeneratorByLevel(int level, [NotNullWhen(true)] out ItemModel? item)
    {
        item = MergeItems.Where(candidate => candidate.IsGenerator).MinBy(candidate => Math.Abs(candidate.Level - level));
        return item is not null;
    }

    /// <summary>The item, not a generator, whose value is nearest; of two as near, the lower.</summary>
    public bool TryGetItemByEV(float EV, [NotNullWhen(true)] out ItemModel? item)
    {
        item = MergeItems.Where(candidate => !candidate.IsGenerator).MinBy(candidate => Math.Abs(candidate.EV - EV));
        return item is not null;
    }

    public bool IsGeneratorTree() => MergeItems.Any(item => item.IsGenerator);

    public override string ToString() => MergeTreeID;
}
