namespace Drennic.Merge;

/// <summary>
/// What the content of the board must keep so that no player comes to a dead end.
/// Each fault names the file and the entry that it stands at.
/// </summary>
public static class MergeContentRules
{
    /// <summary>Trees that the game itself names, and how many levels of them it counts on.</summary>
    private static readonly (string Id, int Levels)[] knownTrees = [("progression", 1), ("xp", 1), ("energy", 2), ("wellies", 1)];

    public static IEnumerable<string> FindFaults(MergeContent content)
    {
        var trees = content.MergeGridModel.MergeTreeModelList;
        return
        [
            .. trees.MergeTrees.SelectMany(CheckTree),
            .. knownTrees.Where(known => !trees.TryGetMergeItem(new ItemID(known.Id, known.Levels), out _))
                .Select(known => $"merge-trees: the game needs a tree \"{known.Id}\" of at least {known.Levels} levels."),
            .. trees.MergeTrees.Where(tree => LeadsTo(tree, tree, trees, [])).Select(tree => $"merge-trees, {tree}: its generators lead back to it."),
            .. GetTables(trees).SelectMany(table => CheckTable(table, trees)),
            .. content.MergeGridModel.StartingGrid is { } start ? CheckBoard(start, content.MergeGridModel) : ["board, StartingGrid: a new game needs one."],
            .. DebugMergeGrids.Current.MergeGrids.Skip(1).SelectMany(grid => CheckBoard(grid, content.MergeGridModel)),
            .. CheckTuning(trees),
            .. CheckCurrencies(),
            .. CheckLevels(trees),
            .. content.DeprecationMap is { DefaultFallback: { IsMaxLevel: false } }
                ? Array.Empty<string>()
                : ["replacements, DefaultFallback: it may stand on a covered tile, so it must be there and be mergeable."],
        ];
    }

    private static IEnumerable<string> CheckTree(MergeTreeModel tree)
    {
        if (tree.MergeTreeID.Contains('_'))
            yield return $"merge-trees, {tree}: its id holds the \"_\" at which ids of items are split.";
        if (tree.CanUseForTaskGeneration && tree.MergeItems.All(item => item.TypeOfItem == ItemType.Resource))
            yield return $"merge-trees, {tree}: tasks must not ask for money.";
        foreach (var (index, item) in tree.MergeItems.Index())
        {
            foreach (var fault in CheckItem(item, tree, level: index + 1).Concat(CheckGenerator(item)))
                yield return $"merge-trees, {item}: {fault}";
        }
    }

    private static IEnumerable<string> CheckItem(ItemModel item, MergeTreeModel tree, int level)
    {
        if (new ItemID(item) != new ItemID(tree.MergeTreeID, level) || item.ItemID != new ItemID(item).ToString())
            yield return $"it stands as level {level} of {tree}; id, tree and level must say so.";
        if (item.IsMaxLevel != (level == tree.ItemCount))
            yield return "the last item of a tree is of the highest level, and no other.";
        if (item.IsSpriteAvailable && !Assets.Has<Sprite>(item.SpriteAssetKey))
            yield return "it has no picture.";
        if (item.IsSellable && item.SellReward is null)
            yield return "it can be sold, but for nothing.";
        if (item.TypeOfItem == ItemType.Resource && item.ResourceAmount.Value <= 0)
            yield return "it is a resource and pays nothing.";
        if (tree.CanUseForTaskGeneration && !tree.IsGeneratorTree() && (item.EV <= 0 || item.TaskReward <= 0))
            yield return "tasks can ask for it, but it has no value or no pay.";
        if (item.RewardOnMergeChance > 0 && item.RewardLootTable is null)
            yield return "merging it may give something, but it has no table.";
        if (item.BubbleSpawnChance > 0 && item.BubbleCost <= 0)
            yield return "its bubble has no price.";
        if (item.MergeTreeID == "wellies" && item.IsMaxLevel && (item.TypeOfItem == ItemType.Resource || item.ResourceAmount.Value <= 0))
            yield return "it heals by its amount, but as a resource two taps would throw it away.";
    }

    private static IEnumerable<string> CheckGenerator(ItemModel item)
    {
        if (!item.IsGenerator)
            yield break;
        if (item.GeneratorDropTable is null || item.GeneratorMax <= 0)
            yield return "it is a generator and has nothing to give.";
        if (item.IsTypeOfProducer && (item.ProducerCooldownMilliseconds <= 0 || item.ProductionRate <= 0))
            yield return "it is a producer and never refills.";
    }

    private static IEnumerable<DropTableModel> GetTables(MergeTreeModelList trees) => trees.MergeTrees
        .SelectMany(tree => tree.MergeItems)
        .SelectMany(item => new[] { item.GeneratorDropTable, item.RewardLootTable })
        .OfType<DropTableModel>()
        .Distinct();

    private static IEnumerable<string> CheckTable(DropTableModel table, MergeTreeModelList trees)
    {
        var entries = table.OddsTable.GetList();
        foreach (var (odds, weight) in entries.Zip(table.OddsTable.GetWeights()))
        {
            if (weight <= 0)
                yield return $"drop-tables, {table}: {odds} never comes.";
            if (!trees.TryGetMergeItem(new ItemID(odds.MergeTreeID, odds.Level), out _))
                yield return $"drop-tables, {table}: there is no {odds}.";
        }

        if (entries.Count == 0 || entries[^1].Level < entries.Max(odds => odds.Level))
            yield return $"drop-tables, {table}: the best entry stands last.";
    }

    /// <summary>Follows the generators that tasks also consider.</summary>
    private static bool LeadsTo(MergeTreeModel from, MergeTreeModel to, MergeTreeModelList trees, HashSet<string> seen)
    {
        foreach (var id in from.MergeItems.SelectMany(item => item.GeneratorDropTable?.GetMergeTreeIDs() ?? []))
        {
            if (id == to.MergeTreeID)
                return true;
            if (seen.Add(id) && trees.TryGetTree(id, out var next) && next.IsGeneratorTree() && LeadsTo(next, to, trees, seen))
                return true;
        }

        return false;
    }

    private static IEnumerable<string> CheckBoard(MergeGridDefinition start, MergeGridModel board)
    {
        var trees = board.MergeTreeModelList;
        var obtainable = GetTables(trees).SelectMany(table => table.GetMergeTreeIDs()).ToHashSet();
        var hasProducer = false;
        foreach (var (x, column) in start.data.col.Index())
        {
            foreach (var (y, tile) in column.Row.Index())
            {
                var id = new ItemID(tile.Item?.MergeTreeId ?? "", tile.Item?.Level ?? 0);
                trees.TryGetMergeItem(id, out var item);
                if (tile.Item is not null && item is null)
                    yield return $"{start.id}, column {x}, row {y}: there is no such item.";
                if (tile.TileStatus != TileStatus.DEFAULT && (item is not { IsMaxLevel: false } || !obtainable.Contains(item.MergeTreeID)))
                    yield return $"{start.id}, column {x}, row {y}: only merging opens the tile, and nothing can be merged onto it.";
                hasProducer |= tile.TileStatus == TileStatus.DEFAULT && item is { IsProducer: true }
                    && trees.TryGetTree(item.MergeTreeID, out var tree) && tree.CanUseForTaskGeneration;
            }
        }

        if (start.data.col.Count != board.GridSize.X || start.data.col.Exists(column => column.Row.Count != board.GridSize.Y))
            yield return $"{start.id}: it is not as large as the board.";
        if (!hasProducer)
            yield return $"{start.id}: without an open producer there is never a task.";
    }

    private static IEnumerable<string> CheckTuning(MergeTreeModelList trees)
    {
        var tuning = MergeGameConfig.Current;
        foreach (var id in new[] { tuning.BubbleBurstItem, tuning.BubbleBurstItemForEndGame })
        {
            if (!trees.TryGetMergeItem(id, out _))
                yield return $"GameParameters, MergeGameConfig: a bubble leaves {id} behind, which does not exist.";
        }

        if (tuning.TaskItemEVSelectionDistribution is not { Count: > 0 } shares || shares.Exists(share => share.X <= 0 || share.Y > 1))
            yield return "GameParameters, TaskItemEVSelectionDistribution: each item of a task takes a share of its value.";
        if (tuning.AutoGeneratorTimeInMilliseconds <= 0)
            yield return "GameParameters, AutoGeneratorTimeInMilliseconds: automatic producers need a rhythm.";
    }

    private static IEnumerable<string> CheckCurrencies()
    {
        var known = Definitions.Read<CurrencyCatalogue>(CurrencyManager.Catalogue).Currencies.ToLookup(model => model.currencyType);
        return Enum.GetValues<CurrencyType>()
            .Where(type => known[type].Count() != 1)
            .Select(type => $"currencies, {type}: it stands there {known[type].Count()} times.");
    }

    private static IEnumerable<string> CheckLevels(MergeTreeModelList trees)
    {
        Assets.TryLoad<string>(XPHandler.BuiltInTable, out var table);
        var gaps = CsvUtils.ParseCsvToDictionary<int, int>(table ?? "", hasHeader: true);
        if (gaps.GetValueOrDefault(1, -1) != 0)
            yield return "experience, 1: a new player is at level 1 already.";
        var rewards = Definitions.Read<LevelRewardsModel>("progression/level-rewards");
        if (rewards.LevelRewards.FirstOrDefault(level => !gaps.ContainsKey(level.RewardId)) is { } beyond)
            yield return $"experience: it ends before level {beyond.RewardId}, which has a reward.";
        for (var level = 2; level <= gaps.Count; level++)
        {
            if (gaps.GetValueOrDefault(level) <= 0)
                yield return $"experience, {level}: the level takes nothing.";
            if (!rewards.TryGetLevelReward(level, out _))
                yield return $"level-rewards, {level}: without a reward nobody hears of the level.";
        }

        foreach (var level in rewards.LevelRewards)
        {
            foreach (var reward in level.Rewards.Where(reward => reward.RewardType == RewardType.MERGE_ITEM))
            {
                if (!trees.TryGetMergeItem(new ItemID(reward.RewardValueString ?? "", reward.RewardValueInt), out _))
                    yield return $"level-rewards, {level.RewardId}: there is no {reward.RewardValueString} of level {reward.RewardValueInt}.";
            }
        }
    }
}
