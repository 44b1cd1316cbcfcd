namespace Drennic.Merge;

// Moves that the play simulator makes in place of a player.
public sealed partial class MergeGridController
{
    /// <summary>Merges one of the pairs of the highest level.</summary>
    public bool MergePairOfMatchingItems(IReadOnlyCollection<ItemModel> itemsToAvoid)
    {
        if (GetHighestLevelPairsInGrid(itemsToAvoid) is not { Count: > 0 } pairs)
            return false;
        var (origin, tile) = Chance.Pick(pairs);
        if (Merge(tile.Item.Model!) is not { } result)
            return false;

        RollRewardAfterMerge(tile.Item);
        Replace(origin.Item, tile, result);
        Open(tile);
        TellNewItem(result);
        FinishMerge(tile, result, origin.GridPosition);
        return true;
    }

    /// <summary>Takes an item from one of the producers that hold any.</summary>
    public bool GenerateItemFromRandomGenerator(bool includeTempGens, bool allowFullBoardPopUp)
    {
        var generators = MergeGrid.GetGeneratorTiles(false, includeTempGens);
        generators.RemoveAll(tile => !tile.Item.HasProducedItems);
        if (generators.Count == 0)
            return false;
        var generator = Chance.Pick(generators).Item;
        return generator.Model!.IsTempGen
            ? UseChest(generator, allowFullBoardPopUp)
            : ClaimItemFromProducer(generator, allowBoardFullPopUp: false);
    }
}
