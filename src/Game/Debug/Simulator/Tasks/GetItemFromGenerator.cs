namespace Nimbara.Simulator;

/// <summary>Opens chests first, and then uses generators that produce what is asked for.</summary>
public sealed class GetItemFromGenerator : WantingTask
{
    public bool PrioritizeCompanionMission { get; set; }

    protected override BehaviourStatus OnUpdate()
    {
        if (OpenItems.Select(tile => tile.Item).Where(item => item is { IsBubble: false, Model.IsChest: true }).ToList().Exists(Work))
            return BehaviourStatus.Success;

        var allowed = MakersForCompanion().ToList();
        if (PrioritizeCompanionMission && allowed.Count > 0)
        {
            if (Produce(allowed))
                return BehaviourStatus.Success;
            allowed.Clear();
        }

        allowed.AddRange(MergeTaskManager.Value!.ActiveTasks.SelectMany(task => task.GeneratorsUsed).Select(tree => tree.MergeTreeID));
        allowed.AddRange(TemporaryMakersForTasks());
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

    private IEnumerable<string> MakersForCompanion() =>
        from requirement in WantedByCompanion
        from maker in Board.MergeGrid.GetGeneratorTiles(allowLockedOrHidden: false, includeTempGens: false)
        where Gives(maker.Item.Model!, requirement.Item)
        select maker.Item.Model!.MergeTreeID;

    private IEnumerable<string> TemporaryMakersForTasks() =>
        from wanted in WantedByTasks
        from maker in OpenItems
        where maker.Item.Model!.IsTempGen && Gives(maker.Item.Model!, wanted)
        select maker.Item.Model!.MergeTreeID;

    private static bool Gives(ItemModel maker, ItemModel item) => maker.GeneratorDropTable?.GetMergeTreeIDs().Contains(item.MergeTreeID) == true;
}
