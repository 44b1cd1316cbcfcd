namespace Nimbara.Game.Tests.Merge;

/// <summary>What becomes of an item that is dropped on a tile.</summary>
public sealed class MergeRulesTests : IDisposable
{
    private readonly BoardGame game = new();
    private readonly List<MergeGridUpdatedEvent> updates = [];
    private int saves;

    public MergeRulesTests()
    {
        game.ClearBoard();
        EventManager.SubscribeEventListener<MergeGridUpdatedEvent>(updates.Add);
        EventManager.SubscribeEventListener<MergeSaveGridEvent>(_ => saves++);
    }

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("beacon_2", "beacon_2", TileStatus.DEFAULT, "", "beacon_3")]
    [InlineData("beacon_2", "beacon_2", TileStatus.LOCKED, "", "beacon_3")]
    [InlineData("beacon_2", "beacon_2", TileStatus.HIDDEN, "beacon_2", "beacon_2")]
    [InlineData("beacon_2", "gauge_2", TileStatus.DEFAULT, "gauge_2", "beacon_2")]
    [InlineData("beacon_2", "gauge_2", TileStatus.LOCKED, "beacon_2", "gauge_2")]
    [InlineData("beacon_6", "beacon_6", TileStatus.DEFAULT, "beacon_6", "beacon_6")]
    [InlineData("beacon_2", null, TileStatus.DEFAULT, "", "beacon_2")]
    [InlineData("beacon_2", null, TileStatus.LOCKED, "beacon_2", "")]
    public void ADropMergesMovesSwapsOrGoesBack(string dragged, string? target, TileStatus status, string left, string right)
    {
        var from = game.Put(dragged, 2, 2);
        var to = game.Grid.Tiles[5, 5];
        to.UpdateTileStatus(status);
        if (target is not null)
            to.SetItem(game.Item(target));
        ItemController? match = null;
        EventManager.TriggerEvent(new MergeGridFindMatchingItemControllerEvent(from.Item, found => match = found));

        game.Drag(from, to);

        Assert.Equal(target is not null && left.Length == 0 ? to.Item : null, match);
        Assert.Equal((left, right), ($"{from.Item.Model}", $"{to.Item.Model}"));
    }

    [Fact]
    public void AMergeOpensItsTileAndUncoversTheNeighbours()
    {
        var from = game.Put("tea_1", 0, 0);
        var to = game.Put("tea_1", 3, 3, TileStatus.LOCKED);
        game.Put("bake_1", 3, 2, TileStatus.HIDDEN);
        game.Put("bake_1", 4, 4, TileStatus.LOCKED);
        game.Put("bake_1", 3, 1, TileStatus.HIDDEN);

        game.Drag(from, to);

        Assert.Equal(
            [TileStatus.DEFAULT, TileStatus.LOCKED, TileStatus.LOCKED, TileStatus.HIDDEN],
            new[] { to, game.Grid.Tiles[3, 2], game.Grid.Tiles[4, 4], game.Grid.Tiles[3, 1] }.Select(tile => tile.TileStatus));
    }

    [Fact]
    public void TheFirstItemOfItsKindIsToldAsNew()
    {
        var known = game.State.ItemProgressionState.itemProgression;
        Assert.DoesNotContain(new ItemID("wool", 5), known);
        for (var i = 0; i < 2; i++)
            game.Drag(game.Put("wool_4", 0, i), game.Put("wool_4", 6, i));

        Assert.Equal([true, false], updates.Where(update => update.NewItemFromMerge).Select(update => update.FirstTimeCreated));
        Assert.Single(known, new ItemID("wool", 5));
    }

    [Fact]
    public void AMovedOrSwappedProducerGoesOnWithItsRefill()
    {
        var producer = game.Put("toolbox_3", 1, 1);
        game.Tap(producer);
        game.Tap(producer);
        game.Pass(TimeSpan.FromSeconds(30));
        var refill = producer.Item.ItemGenerationOp!.EndTime;

        game.Drag(producer, game.Grid.Tiles[5, 1]);
        game.Drag(game.Grid.Tiles[5, 1], game.Put("tea_3", 5, 7));

        var moved = game.Grid.Tiles[5, 7].Item;
        var full = game.Item("toolbox_3").GeneratorMax;
        Assert.Equal((full - 1, refill), (moved.ProducedItemsCount, moved.ItemGenerationOp!.EndTime));
        Assert.Equal("tea_3", $"{game.Grid.Tiles[5, 1].Item.Model}");
        game.Pass(TimeSpan.FromSeconds(31));
        Assert.Equal(full, moved.ProducedItemsCount);
    }

    [Fact]
    public void AProducerFromAMergeIsFullAndAnEmptyOneNeedsNoTimer()
    {
        var first = game.Put("toolbox_3", 1, 1, state: new ItemState { ProductionItemsCount = 1 });
        game.Drag(first, game.Put("toolbox_3", 2, 2));
        var merged = game.Grid.Tiles[2, 2].Item;
        Assert.Equal(("toolbox_4", game.Item("toolbox_4").GeneratorMax, null), ($"{merged.Model}", merged.ProducedItemsCount, merged.ItemGenerationOp));
    }

    [Fact]
    public void MergingTheUnlockingChestStartsTheNewOne()
    {
        var unlocking = game.Put("chest_1", 1, 1);
        EventManager.TriggerEvent(new MergeGridRequestChestUnlockEvent(unlocking.Item));
        game.State.TutorialState.Sequences.Add(new(Tutorial.TutorialSequenceID.CHEST_SEQUENCE, true, 0, false));

        game.Drag(game.Put("chest_1", 4, 4), unlocking);

        Assert.Equal("chest_2", $"{unlocking.Item.Model}");
        Assert.True(unlocking.Item.IsChestUnlocking);
        Assert.Equal(TimeSpan.FromSeconds(2700), unlocking.Item.ItemGenerationOp!.Remaining);
    }

    [Theory]
    [InlineData(ChestUnlockingStatus.ChestStatusUnlocked, false)]
    [InlineData(ChestUnlockingStatus.ChestStatusLocked, true)]
    public void OnlyClosedChestsMerge(ChestUnlockingStatus status, bool merges)
    {
        var chest = game.Put("chest_1", 1, 1, state: new ItemState { ChestUnlockingStatus = status, ProductionItemsCount = 3 });
        game.Drag(game.Put("chest_1", 4, 4), chest);
        Assert.Equal(merges, chest.Item.Model!.Level == 2);
    }

    /// <summary>Rewards fall around the merge as far as there is room, never on it, and only once they are unlocked.</summary>
    [Theory]
    [InlineData(true, 2)]
    [InlineData(false, 0)]
    public void RewardsFallWhereThereIsRoom(bool unlocked, int rewards)
    {
        if (unlocked)
            game.State.RewardsState.UnlockUpgrade(UpgradeId.UNLOCK_MERGE_REWARDS);
        foreach (var tile in game.Grid.Tiles)
            tile.SetItem(game.Item("toolbox_1"));
        game.Grid.Tiles[0, 8].Item.Clear(true);
        game.Grid.Tiles[6, 8].Item.Clear(true);

        // Three rewards for certain, and two places for them.
        game.Drag(game.Put("tea_7", 2, 2), game.Put("tea_7", 3, 3));

        Assert.Equal("tea_8", $"{game.Grid.Tiles[3, 3].Item.Model}");
        Assert.True(game.Grid.Tiles[2, 2].IsEmpty);
        Assert.Equal(rewards, new[] { game.Grid.Tiles[0, 8], game.Grid.Tiles[6, 8] }.Count(tile => !tile.IsEmpty));
    }

    [Fact]
    public void EveryChangeIsSaved()
    {
        var from = game.Put("tea_1", 0, 0);
        foreach (var change in new Action[]
        {
            () => game.Drag(from, game.Grid.Tiles[1, 0]),
            () => game.Drag(game.Grid.Tiles[1, 0], game.Put("bake_1", 2, 0)),
            () => game.Drag(game.Grid.Tiles[2, 0], game.Put("tea_1", 3, 0)),
            () => { game.Tap(game.Put("xp_2", 4, 4)); game.Tap(game.Grid.Tiles[4, 4]); },
        })
        {
            saves = 0;
            change();
            game.Player.Frame();
            Assert.True(saves > 0);
            Assert.Equal(
                game.Grid.Tiles.Cast<TileController>().Select(tile => tile.Item.Model?.MergeTreeID),
                game.State.MergeGridState.col.SelectMany(column => column.Row).Select(tile => tile.Item?.MergeTreeId));
        }
    }

    [Fact]
    public void FinishedWelliesAreCounted()
    {
        game.Put("wellies_4", 5, 5, TileStatus.LOCKED);
        game.Put("wellies_4", 6, 6, state: new ItemState { IsBubble = true });
        game.Drag(game.Put("wellies_3", 0, 0), game.Put("wellies_3", 1, 0));
        Assert.Equal(1, game.Wallet.GetBalance(CurrencyType.WELLNESS));
    }
}
