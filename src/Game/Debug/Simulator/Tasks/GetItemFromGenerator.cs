namespace Nimbara.Simulator;

/// <summary>Opens chests first, and then uses generators that produce what is asked for.</summary>
public sealed class GetItemFromGenerator : WantingTask
{
    public bool PrioritizeCompanionMission { get; set; }

    protected override BehaviourStatus OnUpdate()
    {
        if (OpenItems.Select(tile => tile.Item).Where(item => item is { IsBubble: false, Model.IsChest: true }).ToList().Exists(Work))
            return BehaviourStatus.Success;

        var allowed = GeneratorsForCompanion().ToList();
        if (PrioritizeCompanionMission && allowed.Count > 0)
        {
            if (Produce(allowed))
                return BehaviourStatus.Success;
            allowed.Clear();
        }

        allowed.AddRange(MergeTaskManager.Value!.ActiveTasks.SelectMany(task => task.GeneratorsUsed).Select(tree => tree.MergeTreeID));
        allowed.AddRange(TemporaryGeneratorsForTasks());
        return Told(allowed.Count > 0 ? Produce(allowed) : Board.GenerateItemFromRandomGenerator(includeTempGens: true, allowFullBoardPopUp: false));
    }

    private bool Produce(List<string> trees) => Board.GenerateItemFromRandomGenerator(trees, includeTempGens: true, allowFullBoardPopUp: false);

    private bool Work(ItemController chest)
    {
        switch (chest.ChestUnlockStatus)
        {
            case ChestUnlockingStatus.ChestStatusLocked:
                chest.ChestUnlockStart();
                return true;
            case ChestUnlockingStatus.ChestStatusUnlocked:
                return Board.UseChest(chest, allowBoardFullPopUp: false);
            default:
                if (CurrencyManager.Instance?.SpendCurrency(CurrencyType.PREMIUM, chest.AdaptiveGeneratorSpeedCost, "", "", showPopUpIfPurchaseFails: true) != true)
                    return false;
                Log.Info("Simulation - Bought chest unlock");
                chest.OnChestUnlocked();
                return true;
        }
    }

    private IEnumerable<string> GeneratorsForCompanion() =>
        from requirement in WantedByCompanion
        from generator in Board.MergeGrid.GetGeneratorTiles(allowLockedOrHidden: false, includeTempGens: false)
        where Gives(generator.Item.Model!, requirement.Item)
        select generator.Item.Model!.MergeTreeID;

    private IEnumerable<string> TemporaryGeneratorsForTasks() =>
        from wanted in WantedByTasks
        from generator in OpenItems
        where generator.Item.Model!.IsTempGen && Gives(generator.Item.Model!, wanted)
        select generator.Item.Model!.MergeTreeID;

    private static bool Gives(ItemModel generator, ItemModel item) => generator.GeneratorDropTable?.GetMergeTreeIDs().Contains(item.MergeTreeID) == true;
}
