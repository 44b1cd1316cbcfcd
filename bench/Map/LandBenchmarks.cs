using BenchmarkDotNet.Attributes;

namespace Nimbara.Bench.Map;

/// <summary>
/// Creating a piece of land, which happens on another thread. A running player needs a few per second.
/// </summary>
[MemoryDiagnoser]
public class LandBenchmarks
{
    private readonly Spot home = Spot.At(new GeoCoordinate(51.5, -0.12));

    [Params(0, 2, 5)]
    public int Level { get; set; }

    [Benchmark]
    public object Piece()
    {
        var side = Trelvane.Maps.Piece.SideOf(Level);
        return PieceArtist.Draw(new Spot(Math.Floor(home.X / side) * side, Math.Floor(home.Z / side) * side), Level);
    }

    /// <summary>The cells around a player, which are needed at every update of the location.</summary>
    [Benchmark]
    public int Cells()
    {
        S2CellUtil.GetNearbyCells(S2CellUtil.GetCellId(51.5, -0.12, 11), 11, 2, out var all, out _);
        return all.Count;
    }
}
