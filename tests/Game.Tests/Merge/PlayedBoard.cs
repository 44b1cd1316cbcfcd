namespace Nimbara.Game.Tests.Merge;

/// <summary>The whole game with the board on the screen, emptied and open, to be laid out and played with the finger.</summary>
internal sealed class PlayedBoard : IDisposable
{
    public PlayedBoard(HeadlessOptions? options = null)
    {
        Game = GameHarness.Playing(options);
        Player.Pass(1);
        if (Player.Sees("Go Merge!"))
            Player.Tap("Go Merge!");
        Player.Pass(1);
    }

    public GameHarness Game { get; }

    public HeadlessPlayer Player => Game.Player;

    public MergeGridController Board => Scenes.Get<MergeGridManager>()!.GetMergeGridControllers[0];

    public CurrencyManager Wallet => CurrencyManager.Instance!;

    public TileController this[int x, int y] => Board.MergeGrid.Tiles[x, y];

    /// <summary>An open board with nothing on it.</summary>
    public void Clear()
    {
        foreach (var tile in Board.MergeGrid.Tiles)
        {
            tile.UpdateTileStatus(TileStatus.DEFAULT);
            tile.Item.Clear(resetStartPosition: true);
        }

        Update();
    }

    public TileController Put(string item, int x, int y, TileStatus status = TileStatus.DEFAULT, ItemState? state = null)
    {
        if (!Board.Model.MergeTreeModelList.TryGetMergeItem(item, out var model))
            throw new ArgumentException($"There is no {item}.");
        this[x, y].UpdateTileStatus(status);
        this[x, y].SetItem(model, state);
        Update();
        return this[x, y];
    }

    /// <summary>A generator that has given all it had, so many seconds ago.</summary>
    public static ItemState Empty(double seconds) => new()
    {
        ItemGenOp = new OperationState("refill", SimulationTime.Time - TimeSpan.FromSeconds(seconds), TimeSpan.FromMinutes(1).Ticks, true),
    };

    public static Vector2 PlaceOf(TileController tile) => new(tile.View.Owner.Position.X, tile.View.Owner.Position.Y);

    public void Drag(TileController from, TileController to, double seconds = 0.3) => Player.Drag(PlaceOf(from), PlaceOf(to), seconds);

    /// <summary>Taps twice: the first tap selects, the second one acts.</summary>
    public void Use(TileController tile)
    {
        Player.Tap(PlaceOf(tile));
        Player.Tap(PlaceOf(tile));
    }

    /// <summary>What lies there, such as "beacon_2"; empty when nothing does.</summary>
    public string At(int x, int y) => this[x, y].Item.Model?.ItemID ?? "";

    public void Dispose() => Game.Dispose();

    private static void Update() => EventManager.TriggerEvent(new MergeGridUpdateRequestEvent());
}
