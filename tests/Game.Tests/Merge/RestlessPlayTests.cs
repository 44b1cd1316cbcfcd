namespace Nimbara.Game.Tests.Merge;

public sealed class RestlessPlayTests : IDisposable
{
    private readonly DirectoryInfo dataFolder = Directory.CreateTempSubdirectory("nimbara-restless-");

    public void Dispose() => dataFolder.Delete(recursive: true);

    /// <summary>Somebody does anything, in any order, and the program ends now and then without a warning.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void TheNextStartGoesOnWhereTheLastOneEnded(int seed)
    {
        var random = new Random(seed);
        var time = new DateTimeOffset(2026, 6, 1, 9, 0, 0, TimeSpan.Zero);
        string? left = null;
        for (var sitting = 0; sitting < 10; sitting++)
        {
            using var game = new BoardGame(new HeadlessOptions { DataFolder = dataFolder.FullName, Start = time, Seed = seed + sitting });
            game.TellStory();
            if (left is null)
                Equip(game);
            else
                Assert.Equal(left, game.Describe());

            for (var step = 0; step < 300; step++)
                DoAnything(game, random);

            // What works by itself comes to rest.
            for (var second = 0; second < 5; second++)
                game.Pass(TimeSpan.FromSeconds(1));
            (left, time) = (game.Describe(), new DateTimeOffset(Clock.UtcNow));
            Assert.DoesNotContain(game.Player.LogLines, line => line.Level >= LogLevel.Error);
        }
    }

    private static void Equip(BoardGame game)
    {
        game.Wallet.AddCurrency(CurrencyType.PREMIUM, 500);
        foreach (var item in new[] { "nest_3", "chest_1", "chest_1", "parcel_1", "cloud_1", "galley_3", "loft_3" })
            EventManager.TriggerEvent(new AddGiftEvent(game.Item(item)));
    }

    private static void DoAnything(BoardGame game, Random random)
    {
        var tiles = game.Grid.Tiles.Cast<TileController>().Where(tile => tile.IsDefault && !tile.IsEmpty).ToArray();
        var tile = tiles[random.Next(tiles.Length)];
        switch (random.Next(12))
        {
            case 0 or 1:
                game.Tap(tile);
                game.Tap(tile);
                break;
            case 2:
                game.Drag(tile, game.Grid.Tiles[random.Next(7), random.Next(9)]);
                break;
            case 3 or 4:
                game.Board.MergePairOfMatchingItems([]);
                break;
            case 5:
                game.Board.GenerateItemFromRandomGenerator(includeTempGens: true, allowFullBoardPopUp: false);
                break;
            case 6:
                tile.IsAwaitingStorage = true;
                EventManager.TriggerEvent(new MergeItemPointerUpEvent());
                break;
            case 7 when game.Storage.GetStoredItems().Count is > 0 and var stored:
                EventManager.TriggerEvent(new ItemStorageTapEvent(random.Next(stored)));
                break;
            case 8:
                game.Rewards.GetGiftController!.OnClickGift();
                break;
            case 9:
                game.Tasks.ClaimAnyCompletedTask(out _);
                break;
            case 10 when tile.Item.Model is { IsGenerator: true }:
                EventManager.TriggerEvent(new MergeGridRequestChestUnlockEvent(tile.Item));
                EventManager.TriggerEvent(new MergeItemInfoActionEvent(tile.Item, MergeItemInfoActionEvent.EventType.Buy));
                break;
            case 11:
                game.Pass(TimeSpan.FromSeconds(Math.Pow(10, random.NextDouble() * 4)));
                break;
        }
    }
}
