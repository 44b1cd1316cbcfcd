using System.Text.Json;

namespace Nimbara.Game.Tests.Maps;

/// <summary>Every phone must cut the Earth into the same cells, so they are held against what the S2 geometry's own library answers.</summary>
public sealed class CellTests
{
    private static readonly Cases cases = JsonSerializer.Deserialize<Cases>(
        File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Map", "Cases", "s2-cells.json")), JsonSerializerOptions.Web)!;

    [Fact]
    public void FindsTheCellsOfAPlace() => Assert.All(cases.Points, static point =>
        Assert.Equal(point.Ids, point.Ids.ToDictionary(static id => id.Key, id => S2CellUtil.GetCellId(point.Lat, point.Lng, int.Parse(id.Key)).ToString())));

    [Fact]
    public void FindsTheCellsAround() => Assert.All(cases.Cells, static cell =>
        Assert.Equal(cell.Neighbours, S2CellUtil.GetNeighbourCells(ulong.Parse(cell.Id), cell.Level).Select(static id => id.ToString())));

    [Fact]
    public void KnowsWhatACellCovers() => Assert.All(cases.Cells, static cell =>
    {
        var it = new S2Cell(ulong.Parse(cell.Id));
        Assert.Equal(cell.Level, it.Level);
        // At the poles and the date line, one place has several longitudes.
        Assert.All(Enumerable.Range(0, 4), corner => Assert.InRange(MapUtil.MeasureDistance(PlaceOf(cell.Corners[corner]), it.Corner(corner)), 0, 1));
        Assert.InRange(MapUtil.MeasureDistance(PlaceOf(cell.Centre), it.Centre), 0, 1);
        Assert.Equal(it.Id, S2CellUtil.GetCellId(PlaceOf(cell.Inside), cell.Level));
        Assert.NotEqual(it.Id, S2CellUtil.GetCellId(PlaceOf(cell.Outside), cell.Level));
    });

    [Theory]
    [InlineData(51.5, -0.12, 51.5, -0.12, 0)]
    [InlineData(0, 0, 0.000053, 0, 5)]
    [InlineData(-82, 0, 82, -180, 20037508)]
    public void MeasuresWholeMetres(double latitude, double longitude, double otherLatitude, double otherLongitude, int metres) =>
        Assert.Equal(metres, MapUtil.MeasureDistance(new GeoCoordinate(latitude, longitude), new GeoCoordinate(otherLatitude, otherLongitude)));

    [Theory]
    [InlineData(0, 9)]
    [InlineData(1, 9)]
    [InlineData(2, 25)]
    [InlineData(3, 49)]
    [InlineData(20, 1681)]
    public void GathersRingsOfCells(int range, int count)
    {
        var middle = S2CellUtil.GetCellId(51.5, -0.12, 11);

        S2CellUtil.GetNearbyCells(middle, 11, range, out var all, out var next);

        Assert.Equal(count, all.Distinct().Count());
        Assert.Contains(middle, all);
        Assert.Equal(8, next.Length);
        Assert.DoesNotContain(middle, next);
    }

    private static GeoCoordinate PlaceOf(double[] degrees) => new(degrees[0], degrees[1]);

    private sealed record Cases(List<PointCase> Points, List<CellCase> Cells);

    private sealed record PointCase(double Lat, double Lng, Dictionary<string, string> Ids);

    private sealed record CellCase(string Id, int Level, string[] Neighbours, double[][] Corners, double[] Centre, double[] Inside, double[] Outside);
}
