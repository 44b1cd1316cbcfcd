namespace Nimbara.Game.Tests.Merge;

/// <summary>Producers, chests and bubbles: what taps give, what time brings.</summary>
public sealed class GeneratorTests : IDisposable
{
    private readonly BoardGame game = new();

    public GeneratorTests() => game.ClearBoard();

    private int Items => game.Grid.Tiles.Cast<TileController>().Count(tile => !tile.IsEmpty);

    private float Energy => game.Wallet.GetBalance(CurrencyType.ENERGY);

    private float Crystals => game.Wallet.GetBalance(CurrencyType.PREMIUM);

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheFirstTapSelectsAndTheNextOnesSpendEnergy()
    {
        var producer = game.Put("toolbox_3", 3, 4);
        var energy = Energy;
        game.Tap(producer);
        Assert.Equal((1, energy), (Items, Energy));
        game.Tap(producer);
        game.Tap(producer);
        Assert.Equal((3, energy - 2, producer.Item.Model!.GeneratorMax - 2), (Items, Energy, producer.Item.ProducedItemsCount));
    }

    /// <summary>With no room, no energy or nothing to give, nothing is taken.</summary>
    [Theory]
    [InlineData("full")]
    [InlineData("tired")]
    [InlineData("empty")]
    [InlineData("broken")]
    public void WhoGetsNothingPaysNothing(string trouble)
    {
        var producer = game.Put("toolbox_3", 3, 4, state: trouble == "empty"
            ? new ItemState { ItemGenOp = new("", Clock.Now, TimeSpan.TicksPerMinute, true) }
            : null);
        if (trouble == "full")
        {
            foreach (var tile in game.Grid.Tiles)
                tile.UpdateTileStatus(TileStatus.LOCKED);
        }
        else if (trouble == "tired")
        {
            game.Wallet.SpendCurrency(CurrencyType.ENERGY, Energy - 0.5f, "", "", false);
        }
        else if (trouble == "broken")
        {
            producer.SetItem(new ItemModel { MergeTreeID = "toys", TypeOfItem = ItemType.Generator, GeneratorMax = 5, ProducerCooldownMilliseconds = 1 });
        }

        var (energy, stock) = (Energy, producer.Item.ProducedItemsCount);
        game.Tap(producer);
        game.Tap(producer);
        Assert.Equal((1, energy, stock), (Items, Energy, producer.Item.ProducedItemsCount));
    }

    /// <summary>The refill that ran when the game was closed, and what the producer holds later.</summary>
    [Theory]
    [InlineData(0.9, 2, true)]
    [InlineData(3.5, 5, false)]
    [InlineData(900, 10, false)]
    public void AProducerCatchesUpAfterAnAbsence(double hours, int stock, bool goesOn)
    {
        var slow = new ItemModel
        {
            ItemID = "slow_1", MergeTreeID = "slow", ItemName = "Slow", TypeOfItem = ItemType.Generator,
            GeneratorMax = 10, ProductionRate = 1, ProducerCooldownMilliseconds = 3_600_000,
        };
        var tile = game.Grid.Tiles[3, 4];
        tile.SetItem(slow, new ItemState
        {
            ProductionItemsCount = 2,
            ItemGenOp = new("Slow", Clock.Now.AddHours(-hours), TimeSpan.TicksPerHour, true),
        });

        Assert.Equal((stock, goesOn), (tile.Item.ProducedItemsCount, tile.Item.ItemGenerationOp is not null));
    }

    [Fact]
    public void OneChestUnlocksAtATimeAndThenGivesAllItHas()
    {
        var (first, second) = (game.Put("chest_1", 1, 1), game.Put("chest_1", 5, 5));
        EventManager.TriggerEvent(new MergeGridRequestChestUnlockEvent(first.Item));
        EventManager.TriggerEvent(new MergeGridRequestChestUnlockEvent(second.Item));
        Assert.Equal((true, false), (first.Item.IsChestUnlocking, second.Item.IsChestUnlocking));

        game.Pass(TimeSpan.FromSeconds(601));
        Assert.Equal(ChestUnlockingStatus.ChestStatusUnlocked, first.Item.ChestUnlockStatus);
        EventManager.TriggerEvent(new MergeGridRequestChestUnlockEvent(second.Item));
        Assert.True(second.Item.IsChestUnlocking);

        var (stock, energy) = (first.Item.Model!.GeneratorMax, Energy);
        for (var tap = 0; tap <= stock; tap++)
            game.Tap(first);
        Assert.Equal((true, stock + 1, energy), (first.IsEmpty, Items, Energy));
    }

    [Fact]
    public void ASpeedUpCostsWhatIsLeftAndFillsOnce()
    {
        var chest = game.Put("chest_2", 1, 1);
        var model = chest.Item.Model!;
        EventManager.TriggerEvent(new MergeGridRequestChestUnlockEvent(chest.Item));
        game.Pass(TimeSpan.FromSeconds(model.ChestUnlockSeconds * 0.7));
        var crystals = Crystals;
        EventManager.TriggerEvent(new MergeItemInfoActionEvent(chest.Item, MergeItemInfoActionEvent.EventType.Buy));
        Assert.Equal((crystals - MathF.Round(model.GeneratorSpeedCost * 0.3f), model.GeneratorMax), (Crystals, chest.Item.ProducedItemsCount));

        game.Tap(chest);
        game.Tap(chest);
        game.Pass(TimeSpan.FromHours(1));
        Assert.Equal(model.GeneratorMax - 1, chest.Item.ProducedItemsCount);
    }

    [Fact]
    public void AnAutomaticProducerFillsOnlyItsNeighboursAndOnlyInTheOpen()
    {
        var nest = game.Put("nest_3", 3, 4, TileStatus.LOCKED);
        nest.SetItem(new ItemModel
        {
            MergeTreeID = "nest", Level = 3, TypeOfItem = ItemType.Generator, GeneratorType = GeneratorType.AutoProducer,
            GeneratorDropTable = game.Item("nest_3").GeneratorDropTable, GeneratorMax = 2, ProductionRate = 2, ProducerCooldownMilliseconds = 7_200_000,
        });
        game.Pass(TimeSpan.FromSeconds(10));
        Assert.Equal(1, Items);

        nest.UpdateTileStatus(TileStatus.DEFAULT);
        foreach (var neighbour in game.Grid.GetAdjacentTiles(nest.GridPosition, onlyEmpty: false).Skip(1))
            neighbour.SetItem(game.Item("tea_1"));
        game.Pass(TimeSpan.FromDays(40));
        Assert.Equal((7, 1), (Items, nest.Item.AutoProductionItemsCount));

        game.Grid.GetAdjacentTiles(nest.GridPosition, onlyEmpty: false)[0].Item.Clear(true);
        game.Pass(TimeSpan.FromSeconds(1));
        Assert.Equal((7, 0), (Items, nest.Item.AutoProductionItemsCount));

        // Two hours later it has two more, and room for one of them.
        game.Grid.GetAdjacentTiles(nest.GridPosition, onlyEmpty: false)[3].Item.Clear(true);
        game.Pass(TimeSpan.FromHours(2));
        game.Pass(TimeSpan.FromSeconds(1));
        Assert.Equal((7, 1), (Items, nest.Item.AutoProductionItemsCount));
    }

    [Fact]
    public void MovingAnAutomaticProducerDoesNotRefillIt()
    {
        var refill = new OperationState("", Clock.Now, TimeSpan.TicksPerHour, recurring: true);
        var nest = game.Put("nest_3", 3, 4, state: new ItemState { ProductionItemsCount = 1, ItemGenOp = refill });
        game.Drag(nest, game.Grid.Tiles[5, 5]);
        game.Pass(TimeSpan.FromSeconds(10));
        Assert.Equal((1, 1), (Items, game.Grid.Tiles[5, 5].Item.ProducedItemsCount));
    }

    [Fact]
    public void AnAutomaticProducerWithADamagedTimerBeginsANewOne()
    {
        foreach (var neighbour in game.Grid.GetAdjacentTiles(new(3, 4), onlyEmpty: false))
            neighbour.SetItem(game.Item("tea_1"));
        var timer = new OperationState("", Clock.Now, 0, recurring: true);
        var nest = game.Put("nest_3", 3, 4, state: new ItemState { AutoProductionItemsCount = 1, AutoItemGenOp = timer });
        game.Pass(TimeSpan.FromSeconds(10));
        game.Grid.GetAdjacentTiles(nest.GridPosition, onlyEmpty: false)[0].Item.Clear(true);
        game.Pass(TimeSpan.FromSeconds(10));
        Assert.Equal(7, Items);
    }

    [Fact]
    public void ABubbleBurstsUnlessAnAdIsShownOrItIsBought()
    {
        var bubbles = Enumerable.Range(0, 3).Select(x => game.Put("tea_4", x * 2, 4, state: new ItemState { IsBubble = true })).ToArray();
        var crystals = Crystals;
        EventManager.TriggerEvent(new MergeItemInfoActionEvent(bubbles[0].Item, MergeItemInfoActionEvent.EventType.Buy));
        EventManager.TriggerEvent(new MergeItemInfoActionEvent(bubbles[1].Item, MergeItemInfoActionEvent.EventType.Ad));
        Assert.Equal((false, crystals - game.Item("tea_4").BubbleCost), (bubbles[0].Item.IsBubble, Crystals));

        game.Pass(TimeSpan.FromSeconds(62));
        Assert.True(bubbles[1].Item.IsBubble && bubbles[2].Item.IsBubble);

        EventManager.TriggerEvent(new FinishSpeedupOrDecodeEvent());
        EventManager.TriggerEvent(new RewardedAdHiddenEvent(""));
        game.Pass(TimeSpan.FromSeconds(5));
        Assert.Equal(["tea_4 False", "tea_4 False", "progression_1 False"], bubbles.Select(tile => $"{tile.Item.Model} {tile.Item.IsBubble}"));
    }

    [Fact]
    public void AStoredProducerComesBackAsItWas()
    {
        var producer = game.Put("toolbox_3", 3, 4);
        game.Tap(producer);
        for (var tap = 0; tap < producer.Item.Model!.GeneratorMax; tap++)
            game.Tap(producer);
        var refill = producer.Item.ItemGenerationOp!.EndTime;
        producer.IsAwaitingStorage = true;
        EventManager.TriggerEvent(new MergeItemPointerUpEvent());
        Assert.True(producer.IsEmpty);

        game.Board.GetItemFromStorageToGrid(0, allowBoardFullPopUp: true);

        var back = game.Grid.GetGeneratorTiles(false, false).Single().Item;
        Assert.Equal((0, refill), (back.ProducedItemsCount, back.ItemGenerationOp!.EndTime));
        Assert.Empty(game.Storage.GetStoredItems());
        Assert.Empty(game.State.ItemStorageState.storedItems);
    }

    [Fact]
    public void StorageHasRoomForFourAndSellsTwelveMoreSlots()
    {
        for (var i = 0; i < 5; i++)
        {
            game.Put("tea_1", i, 0).IsAwaitingStorage = true;
            EventManager.TriggerEvent(new MergeItemPointerUpEvent());
        }

        Assert.Equal((4, false), (game.Storage.GetStoredItems().Count, game.Grid.Tiles[4, 0].IsEmpty));

        game.Wallet.AddCurrency(CurrencyType.PREMIUM, 100 - Crystals);
        for (var i = 0; i < 15; i++)
            EventManager.TriggerEvent(new ItemStorageAddSlotEvent());
        Assert.Equal((16, 100 - 78), (game.Storage.CurrentStorageCapacity, Crystals));
    }

    [Fact]
    public void TheHintLeadsToWhatATaskWants()
    {
        game.Put("bake_1", 0, 0);
        game.Put("bake_1", 1, 0);
        game.Put("tea_2", 2, 0, TileStatus.LOCKED);
        game.Put("tea_2", 3, 0);
        game.Put("kite_1", 4, 0, TileStatus.LOCKED);
        game.Put("kite_1", 5, 0, TileStatus.LOCKED);

        Assert.Equal("tea_2 3,0 2,0", Hint(game.Item("tea_4")));
        Assert.Equal("bake_1 0,0 1,0", Hint(game.Item("tea_2")));
        Assert.Equal("", Hint(game.Item("tea_2"), game.Item("bake_1")));

        string Hint(params List<ItemModel> wanted) => MergeGridController.GetBestMatchForHint(game.Grid, wanted, allowLock: true) is var (first, second)
            ? $"{first.Item.Model} {first.GridPosition.X},{first.GridPosition.Y} {second.GridPosition.X},{second.GridPosition.Y}"
            : "";
    }

    [Fact]
    public void AGiftGoesToTheMiddleTheNewestFirst()
    {
        foreach (var item in new[] { "tea", "kite" })
            EventManager.TriggerEvent(new RewardEvent(new Reward(RewardType.MERGE_ITEM, 2, item)));
        game.Rewards.GetGiftController!.OnClickGift();
        Assert.Equal("kite_2", $"{game.Grid.Tiles[3, 4].Item.Model}");
        game.Rewards.GetGiftController!.OnClickGift();
        Assert.Equal((2, 0), (Items, game.Rewards.GetGiftController!.QueueSize));
    }
}
