namespace Nimbara.Tasks;

/// <summary>
/// Makes up tasks from what the player's producers can give. Each task has a budget of value, drawn at random,
/// that its items share out.
/// </summary>
public sealed class MergeTaskGenerator(MergeTreeModelList availableMergeTrees)
{
    private const string LogTag = MergeTaskManager.LOG_TAG;
    private const int DefaultWeight = 10;

    /// <summary>With less than this no item can be found.</summary>
    private const float SmallestBudget = 0.75f;

    private readonly Dictionary<string, int> highestLevelGenerators = [];
    private WeightedList<MergeTreeModel> availableGenerators = new();
    private WeightedList<Vector2> evRanges = new();
    private float EVBudget;

    /// <param name="preferredMergeTrees">Producers to make tasks for, besides those that the player owns.</param>
    /// <param name="ranges">From what to what a task may be worth. Each is used once before any is used again.</param>
    public void Configure(WeightedList<MergeTreeModel>? preferredMergeTrees, List<Vector2> ranges)
    {
        availableGenerators = new WeightedList<MergeTreeModel>();
        availableGenerators.AddRange(preferredMergeTrees);
        evRanges = new WeightedList<Vector2>(ranges, DefaultWeight);
    }

    /// <returns>Null when nothing can be asked for now.</returns>
    public MergeTaskState? Generate(
        MergeGrid? grid, IEnumerable<ItemModel> storedItems, IReadOnlyList<MergeTaskController> activeTasks, RewardType currency)
    {
        FindCurrentGenerators(grid, storedItems);
        foreach (var tree in activeTasks.SelectMany(task => task.GeneratorsUsed))
            availableGenerators.UpdateEntry(tree, -1, allowZeroWeight: false);
        if (availableGenerators.GetRandom() is not { } mainGenerator)
        {
            Log.Warning($"{LogTag} No available generators are specified.");
            return null;
        }

        Log.Info($"{LogTag} Generate new task");
        EVBudget = DrawBudget();
        availableGenerators.RemoveEntry(mainGenerator);
        var tuning = MergeGameConfig.Current;
        var itemCount = Chance.Range(1, tuning.TaskItemRequirementMax + 1);
        if (tuning.GeneratorSelectionChanceValues.Count < itemCount)
            Log.Warning("Not enough values present on generator selector chances, adding more.");
        var task = new MergeTaskState();
        var pay = 0;
        for (var position = 0; position < itemCount; position++)
        {
            var generator = ChooseGenerator(mainGenerator, position);
            task.GeneratorsUsed.Add(generator.MergeTreeID);
            if (ChooseTree(generator) is not { } tree)
                return null;

            var shares = tuning.TaskItemEVSelectionDistribution;
            if (GenerateItemForTask(shares[Math.Min(position, shares.Count - 1)], tree, activeTasks) is not { } item)
            {
                Log.Warning($"{LogTag} Unable to find item");
                continue;
            }

            task.Items.Add(new MergeTaskItemState { ItemId = item.ItemID });
            pay += item.TaskReward;
        }

        if (task.Items.Count == 0)
        {
            Log.Warning($"{LogTag} No items added to task requirements. items={itemCount} evbudget={EVBudget}");
            return null;
        }

        task.TaskRewards.Add(new Reward(currency, pay));
        return task;
    }

    private void FindCurrentGenerators(MergeGrid? grid, IEnumerable<ItemModel> storedItems)
    {
        if (grid is null)
            Log.Warning("No merge grid available to find current generators.");
        foreach (var tile in grid?.GetGeneratorTiles(allowLockedOrHidden: false, includeTempGens: false) ?? [])
        {
            if (tile.Item.IsBubble)
                continue;
            Log.Info($"{LogTag} found generator on grid ({tile.Item.ItemName})");
            AddGeneratorToAvailableGenerators(tile.Item.Model!);
        }

        foreach (var item in storedItems)
        {
            if (!item.IsGenerator)
                continue;
            Log.Info($"{LogTag} found generator in storage ({item.ItemName})");
            AddGeneratorToAvailableGenerators(item);
        }
    }

    private void AddGeneratorToAvailableGenerators(ItemModel generator)
    {
        if (!availableMergeTrees.TryGetTree(generator.MergeTreeID, out var tree))
            return;
        if (!tree.CanUseForTaskGeneration)
        {
            Log.Info($"{LogTag} Unable to use merge tree [{tree}] for task generation");
            return;
        }

        highestLevelGenerators[tree.MergeTreeID] = Math.Max(generator.Level, highestLevelGenerators.GetValueOrDefault(tree.MergeTreeID));
        availableGenerators.Add(tree, DefaultWeight, overwriteExisting: true);
    }

    private float DrawBudget()
    {
        var range = evRanges.GetRandom();
        evRanges.UpdateEntry(range, -DefaultWeight, allowZeroWeight: true);
        if (evRanges.AccumulatedWeight == 0)
            evRanges.ResetWeights(DefaultWeight);
        return Chance.Range(range.X, range.Y);
    }

    /// <summary>The main one, or by chance another for the later items.</summary>
    private MergeTreeModel ChooseGenerator(MergeTreeModel mainGenerator, int position)
    {
        var chances = MergeGameConfig.Current.GeneratorSelectionChanceValues;
        var keepMain = position < chances.Count ? chances[position] : 1;
        if (Chance.Value <= keepMain || availableGenerators.GetRandom() is not { } alternate)
            return mainGenerator;
        Log.Info($"{LogTag} Selected alternate generator for item selection {alternate}");
        return alternate;
    }

    /// <summary>A tree that the player's best producer of this kind gives.</summary>
    private MergeTreeModel? ChooseTree(MergeTreeModel generatorTree)
    {
        if (!highestLevelGenerators.TryGetValue(generatorTree.MergeTreeID, out var level))
            Log.Warning($"{LogTag} unable to find highest level for mergeTreeID {generatorTree.MergeTreeID}");
        if (!generatorTree.TryGetGeneratorByLevel(Math.Max(level, 1), out var generator))
        {
            Log.Warning($"{LogTag} Unable to find generator in tree {generatorTree.MergeTreeID}");
            return null;
        }

        if (CleanMergeTrees(generator.GeneratorDropTable?.GetMergeTreeIDs() ?? []) is { Count: > 0 } trees)
            return Chance.Pick(trees);
        Log.Warning($"{LogTag} Unable to select merge tree for task generation.");
        return null;
    }

    /// <summary>A tree that makes other things stands for what those are; one named twice is chosen twice as often.</summary>
    private List<MergeTreeModel> CleanMergeTrees(List<string> ids)
    {
        var usable = new List<MergeTreeModel>();
        var expanded = new HashSet<MergeTreeModel>();
        for (var index = 0; index < ids.Count; index++)
        {
            if (!availableMergeTrees.TryGetTree(ids[index], out var tree))
                Log.Warning($"Cannot find merge tree with id {ids[index]}");
            else if (tree.CanUseForTaskGeneration && !tree.IsGeneratorTree())
                usable.Add(tree);
            else if (tree.CanUseForTaskGeneration && expanded.Add(tree) && tree.TryGetGeneratorByLevel(0, out var lowest))
                ids.AddRange(lowest.GeneratorDropTable?.GetMergeTreeIDs() ?? []);
        }

        return usable;
    }

    /// <summary>Spends a share of the budget on an item; a first-level one only when nothing better can be had.</summary>
    private ItemModel? GenerateItemForTask(Vector2 range, MergeTreeModel tree, IReadOnlyList<MergeTaskController> activeTasks)
    {
        ItemModel? fallback = null;
        while (EVBudget >= SmallestBudget)
        {
            var desired = Chance.Range(range.X, range.Y) * EVBudget;
            EVBudget -= desired;
            if (desired <= 0 || !tree.TryGetItemByEV(desired, out var nearest))
            {
                Log.Warning($"{LogTag} Unable to find item by EV {desired}");
                return null;
            }

            fallback = ChangeItemIfExists(nearest, tree, activeTasks);
            if (fallback.Level > 1)
                break;
        }

        return fallback;
    }

    /// <summary>Steps down to an item that no other task asks for.</summary>
    private static ItemModel ChangeItemIfExists(ItemModel item, MergeTreeModel tree, IReadOnlyList<MergeTaskController> activeTasks)
    {
        while (item.Level > 1 && activeTasks.Any(task => task.RequiredItems.Contains(item))
            && tree.GetMergeItemByLevel(item.Level - 1) is { } lower)
            item = lower;
        return item;
    }
}
