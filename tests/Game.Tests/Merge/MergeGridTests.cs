namespace Nimbara.Game.Tests.Merge;

public sealed class MergeGridTests : IDisposable
{
    private readonly HeadlessPlayer player = new();

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(2, 2, "1,1 2,1 3,1 1,2 2,3 3,2")]
    [InlineData(1, 0, "0,0 2,0 0,1 1,1 2,1")]
    [InlineData(6, 8, "5,7 6,7 5,8")]
    public void KnowsTheNeighboursOfAHexagon(int x, int y, string neighbours) =>
        Assert.Equal(neighbours, string.Join(' ', Make(7, 9).GetAdjacentTiles(new(x, y), onlyEmpty: false).Select(Name)));

    [Fact]
    public void TheRingsAroundATileHoldEveryOtherTileOnce()
    {
        foreach (var (width, height) in new[] { (1, 1), (1, 5), (4, 1), (7, 9), (8, 8) })
        {
            var grid = Make(width, height);
            foreach (var tile in grid.Tiles)
            {
                var center = MergeGrid.ConvertOddQCoordinateToAxial(tile.GridPosition.X, tile.GridPosition.Y);
                var rings = Enumerable.Range(1, grid.GetMaximumDistanceToGridEdge(center.X, center.Y))
                    .SelectMany(radius => grid.GetTilesInRing(center, radius, emptyOnly: false));
                Assert.Equal(grid.Tiles.Cast<TileController>().Where(other => other != tile).Select(Name).Order(), rings.Select(Name).Order());
            }
        }
    }

    [Fact]
    public void FindsEachOfTheNearestFreeTiles()
    {
        var grid = Make(5, 5);
        var item = new ItemModel { ItemID = "tea_1" };
        var center = new Vector2Int(2, 2);
        foreach (var tile in grid.GetAdjacentTiles(center, onlyEmpty: false).Append(grid.GetTile(center)!))
            tile.SetItem(item);
        grid.Tiles[3, 2].Item.Clear(true);
        grid.Tiles[1, 1].Item.Clear(true);
        grid.Tiles[2, 1].Item.Clear(true);
        grid.Tiles[2, 1].UpdateTileStatus(TileStatus.LOCKED);

        var found = Enumerable.Range(0, 100).Select(_ => Name(grid.GetEmptyTile(center, adjacentOnly: false)!)).Distinct();

        Assert.Equal(["1,1", "3,2"], found.Order());
        Assert.Equal("0,0", Name(grid.GetEmptyTile(new(0, 0), adjacentOnly: false)!));
    }

    private static MergeGrid Make(int width, int height)
    {
        var grid = new MergeGrid();
        grid.SetupGrid(new TileModel(), new Vector2Int(width, height));
        return grid;
    }

    private static string Name(TileController tile) => $"{tile.GridPosition.X},{tile.GridPosition.Y}";
}
