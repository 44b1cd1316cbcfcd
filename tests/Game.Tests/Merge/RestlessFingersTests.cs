namespace Nimbara.Game.Tests.Merge;

/// <summary>Somebody drags, taps and leaves in the middle of everything.</summary>
public sealed class RestlessFingersTests
{
    private static readonly string[] passing = ["Half", "Flying", "Message", "Gap", "Clearing", "Handed in"];

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void WhateverWasCutShortComesToRestWhereItBelongs(int seed)
    {
        using var board = new PlayedBoard(new HeadlessOptions { Seed = seed });
        var random = new Random(seed);
        foreach (var tile in board.Board.MergeGrid.Tiles)
            tile.UpdateTileStatus(TileStatus.DEFAULT);
        for (var round = 0; round < 25; round++)
        {
            board.Wallet.AddCurrency(CurrencyType.ENERGY, 10);
            for (var step = 0; step < 12; step++)
                DoAnything(board, random);

            board.Player.Release();
            new GameModeEventTrigger(GameMode.MERGE).TriggerEvent();
            EventManager.TriggerEvent(new PopupCloseAllPopupsEvent());
            board.Player.MoveTo(Vector2.One);
            board.Player.Pass(3);
            Assert.All(board.Board.MergeGrid.Tiles.Cast<TileController>(), AssertRests);
            Assert.Equal(Scenes.Get<MergeTaskManager>()!.ActiveTasks.Count, Scenes.GetAll<MergeTaskUnitView>().Count);
            Assert.All(passing, static name => Assert.Null(Scenes.FindObject(name)));
        }
    }

    private static void DoAnything(PlayedBoard board, Random random)
    {
        var items = board.Board.MergeGrid.Tiles.Cast<TileController>().Where(static tile => tile is { IsDefault: true, IsEmpty: false }).ToArray();
        var item = PlayedBoard.PlaceOf(items[random.Next(items.Length)]);
        switch (random.Next(10))
        {
            case 0 or 1 or 2:
                board.Player.Press(item);
                board.Player.MoveTo(PlayedBoard.PlaceOf(board[random.Next(7), random.Next(9)]));
                break;
            case 3:
                board.Player.MoveTo(item);
                break;
            case 4:
                board.Player.Release();
                break;
            case 5:
                board.Player.Tap(new Vector2(random.Next(1080), random.Next(2340)));
                break;
            case 6:
                board.Board.GenerateItemFromRandomGenerator(includeTempGens: true, allowFullBoardPopUp: true);
                board.Board.MergePairOfMatchingItems([]);
                break;
            case 7:
                Scenes.Get<MergeTaskManager>()!.ClaimAnyCompletedTask(out _);
                break;
            case 8:
                new GameModeEventTrigger(GameMode.MAP).TriggerEvent();
                board.Player.Frame(random.Next(3));
                new GameModeEventTrigger(GameMode.MERGE).TriggerEvent();
                break;
            case 9:
                board.Player.SetFocus(false);
                board.Player.SetFocus(true);
                break;
        }

        board.Player.Frame(random.Next(20));
    }

    private static void AssertRests(TileController tile)
    {
        var display = (ItemDisplay)tile.Item.View.Owner;
        Assert.Equal((!tile.IsEmpty, tile.View.Owner), (display.Body.Active, display.Parent));
        Assert.False(display.MatchGlow.Active || tile.IsAwaitingStorage);
        Assert.Equal((Vector3.One, Vector2.Zero), (display.Body.LocalScale, display.Body.Offset));
        if (!tile.Item.View.IsPlayingAnimation)
            Assert.Equal((Vector3.Zero, Vector3.One), (display.LocalPosition, display.LocalScale));
    }
}
