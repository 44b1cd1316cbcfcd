using BenchmarkDotNet.Attributes;
using Nimbara.Game.Tests.Merge;

namespace Nimbara.Bench;

/// <summary>
/// A frame of the board screen, drawn by the processor at the default window size. With every item moving it should take a
/// quarter of the 16 ms that 60 fps allow.
/// </summary>
[MemoryDiagnoser]
public class BoardScreenBenchmarks
{
    private const int Width = 540;
    private const int Height = 1170;

    private static readonly string[] items = ["toolbox_3", "beacon_1", "tea_4", "wool_2", "nest_3", "gauge_5", "kite_2", "chest_1", "bake_3"];

    private PlayedBoard board = null!;
    private readonly CanvasSheet sheet = new();

    [Params(false, true)]
    public bool AllMove { get; set; }

    [GlobalSetup]
    public void SetUp()
    {
        board = new PlayedBoard();
        board.Clear();
        foreach (var tile in board.Board.MergeGrid.Tiles)
            board.Put(items[(tile.GridPosition.X + tile.GridPosition.Y * 7) % items.Length], tile.GridPosition.X, tile.GridPosition.Y);
        board.Player.Pass(2);
        if (AllMove)
        {
            foreach (var tile in board.Board.MergeGrid.Tiles)
                tile.Item.View.Owner.Get<ItemAnimator>()!.Play(ItemAnimations.MergeFound.GroupName, Vector3.Zero, new Vector3(100, 60, 0));
        }

        for (var i = 0; i < 60; i++)
            Frame();
    }

    [GlobalCleanup]
    public void CleanUp()
    {
        sheet.Dispose();
        board.Dispose();
    }

    /// <summary>Only the game's own part of a frame, which should take at most 0.5 ms and allocate nothing.</summary>
    [Benchmark]
    public void FrameWithoutDrawing() => board.Player.Frame();

    [Benchmark]
    public void Frame()
    {
        board.Player.Frame();
        sheet.Draw(Runtime.Current.Canvases, Width, Height);
    }
}
