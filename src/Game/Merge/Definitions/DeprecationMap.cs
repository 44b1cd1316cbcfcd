/// <summary>Replacements for items in saved games that the content no longer has.</summary>
public sealed class DeprecationMap
{
    public const string LOG_TAG = "<color=white>[DeprecationMap]</color>";

    /// <summary>The first match applies, even if the old item still exists.</summary>
    public IReadOnlyList<Replacement> Replacements { get; init; } = [];

    public ItemModel? DefaultFallback { get; init; }

    /// <returns>Null only for a reference without a tree, or when there is no fallback.</returns>
    public ItemModel? GetItem(MergeTreeModelList list, ItemID itemId)
    {
        if (string.IsNullOrEmpty(itemId.MergeTreeId))
            return null;

        foreach (var replacement in Replacements)
        {
            if (!replacement.Replaces(itemId))
                continue;
            Log.Info($"{LOG_TAG} Item '{itemId}' was replaced by {new ItemID(replacement.ReplacingItem)}");
            return replacement.ReplacingItem;
        }

        if (list.TryGetMergeItem(itemId, out var item))
            return item;
        if (DefaultFallback is not null)
            Log.Info($"{LOG_TAG} Item '{itemId}' was replaced by default fallback {new ItemID(DefaultFallback)}");
        return DefaultFallback;
    }

    /// <param name="ReplacedTreeId">The tree that saved games name.</param>
    /// <param name="ReplacedLevelId">One level of it, or -1 for all.</param>
    /// <param name="ReplacingItem">What stands there now.</param>
    public sealed record Replacement(string ReplacedTreeId, int ReplacedLevelId, ItemModel ReplacingItem)
    {
        public bool Replaces(ItemID item) =>
            ReplacedTreeId == item.MergeTreeId && (ReplacedLevelId == -1 || ReplacedLevelId == item.Level);
    }
}
