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
    public bool GenerateItemFromRandomGenerator(bool includeTempGens, bool allowFullBoardPopUp) =>
        Generate(MergeGrid.GetGeneratorTiles(false, includeTempGens), allowFullBoardPopUp);

    /// <inheritdoc cref="GenerateItemFromRandomGenerator(bool, bool)"/>
    /// <param name="generatorsAllowedMergeTreeIds">The trees to choose from; one named twice is chosen twice as often.</param>
    /// <param name="includeTempGens">Temporary generators will do as well.</param>
    /// <param name="allowFullBoardPopUp">Tells the player when the board is full.</param>
    public bool GenerateItemFromRandomGenerator(List<string> generatorsAllowedMergeTreeIds, bool includeTempGens, bool allowFullBoardPopUp)
    {
        var generators = MergeGrid.GetGeneratorTiles(false, includeTempGens);
        return Generate(
            [.. generatorsAllowedMergeTreeIds.SelectMany(id => generators.Where(tile => tile.Item.Model!.MergeTreeID == id))],
            allowFullBoardPopUp);
    }

    private bool Generate(List<TileController> generators, bool allowFullBoardPopUp)
    {
        generators.RemoveAll(tile => !tile.Item.HasProducedItems);
        if (generators.Count == 0)
            return false;
        var generator = Chance.Pick(generators).Item;
        return generator.Model!.IsTempGen
            ? UseChest(generator, allowFullBoardPopUp)
            : ClaimItemFromProducer(generator, allowBoardFullPopUp: false);
    }

    /// <summary>Pays for the refill of every empty producer; false when one could not be paid, or none was empty.</summary>
    public bool FillAllGenerators()
    {
        var empty = MergeGrid.GetGeneratorTiles(false, false).Where(tile => !tile.Item.HasProducedItems).ToList();
        var paid = empty.Where(tile => PaySpeedUp(tile.Item.AdaptiveGeneratorSpeedCost)).ToList();
        foreach (var tile in paid)
            tile.Item.FillGenerator();
        return paid.Count > 0 && paid.Count == empty.Count;
    }

    /// <summary>On open tiles only: nothing could be merged onto a covered one any more, so it would never open.</summary>
    public bool CollectRandomResource()
    {
        foreach (var tile in MergeGrid.Tiles)
        {
            if (tile is not { IsDefault: true, Item: { IsResource: true, IsBubble: false } })
                continue;
            CollectResource(tile.Item);
            return true;
        }

        return false;
    }

    public List<TileController> GetAllBubbleTiles() => [.. MergeGrid.Tiles.Cast<TileController>().Where(tile => tile.Item.IsBubble)];
}
