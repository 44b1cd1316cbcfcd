namespace Drennic.Merge;

/// <summary>
/// The tiles of a board of hexagons. Columns are vertical and odd ones sit half a tile lower;
/// distances are counted in axial coordinates, where each of the six directions is one step.
/// </summary>
public sealed class MergeGrid
{
    private static readonly Vector2Int[] axialDirections = [new(1, 0), new(1, -1), new(0, -1), new(-1, 0), new(-1, 1), new(0, 1)];
    private static readonly Vector2Int[] neighboursOfEvenColumns = [new(-1, -1), new(0, -1), new(1, -1), new(-1, 0), new(0, 1), new(1, 0)];
    private static readonly Vector2Int[] neighboursOfOddColumns = [new(-1, 0), new(0, -1), new(1, 0), new(-1, 1), new(0, 1), new(1, 1)];

    private Vector2Int gridSize;

    /// <summary>By column and row. A walk over all of them goes down the columns, from the first to the last.</summary>
    public TileController[,] Tiles { get; private set; } = new TileController[0, 0];

    public void SetupGrid(TileModel tileModel, Vector2Int size)
    {
        Log.Info("Setup merge grid data");
        gridSize = size;
        Tiles = new TileController[size.X, size.Y];
        for (var x = 0; x < size.X; x++)
        {
            for (var y = 0; y < size.Y; y++)
            {
                var tile = Tiles[x, y] = new TileController { GridPosition = new Vector2Int(x, y) };
                tile.Initialize(tileModel);
            }
        }
    }

    public void DestroyGrid()
    {
        Log.Info("Destroy merge grid data");
        foreach (var tile in Tiles)
            tile.Uninitialize();
    }

    public MergeGridState ExportGrid()
    {
        var state = new MergeGridState();
        for (var x = 0; x < gridSize.X; x++)
        {
            var col = new Col();
            for (var y = 0; y < gridSize.Y; y++)
                col.Row.Add(Tiles[x, y].SaveStateData());
            state.col.Add(col);
        }

        return state;
    }

    /// <summary>Null outside the board.</summary>
    public TileController? GetTile(Vector2Int position) => GetTile(position.X, position.Y);

    /// <inheritdoc cref="GetTile(Vector2Int)"/>
    public TileController? GetTile(int x, int y) => IsWithinGrid(x, y) ? Tiles[x, y] : null;

    /// <summary>The up to six neighbours.</summary>
    public List<TileController> GetAdjacentTiles(Vector2Int refPos, bool onlyEmpty)
    {
        var adjacent = new List<TileController>(6);
        foreach (var step in refPos.X % 2 == 0 ? neighboursOfEvenColumns : neighboursOfOddColumns)
        {
            if (GetTile(refPos + step) is { } tile && (!onlyEmpty || tile.IsItemPlaceable))
                adjacent.Add(tile);
        }

        return adjacent;
    }

    /// <summary>The tiles at a distance from a place, which is given in axial coordinates.</summary>
    public List<TileController> GetTilesInRing(Vector2Int refPosAxial, int ringRadius, bool emptyOnly)
    {
        var ring = new List<TileController>();
        var at = refPosAxial + axialDirections[4] * ringRadius;
        foreach (var direction in axialDirections)
        {
            for (var step = 0; step < ringRadius; step++)
            {
                if (GetTile(ConvertAxialCoordinateToOddQ(at.X, at.Y)) is { } tile && (!emptyOnly || tile.IsItemPlaceable))
                    ring.Add(tile);
                at += direction;
            }
        }

        return ring;
    }

    /// <summary>A free tile as near as possible, by chance among those as near; null when there is none.</summary>
    /// <param name="refPos">Where to look. The tile itself counts unless <paramref name="adjacentOnly"/>.</param>
    /// <param name="adjacentOnly">Looks at the neighbours alone.</param>
    public TileController? GetEmptyTile(Vector2Int refPos, bool adjacentOnly)
    {
        if (adjacentOnly)
            return PickOrNull(GetAdjacentTiles(refPos, onlyEmpty: true));
        if (GetTile(refPos) is { IsItemPlaceable: true } itself)
            return itself;

        var center = ConvertOddQCoordinateToAxial(refPos.X, refPos.Y);
        var farthest = GetMaximumDistanceToGridEdge(center.X, center.Y);
        for (var radius = 1; radius <= farthest; radius++)
        {
            if (PickOrNull(GetTilesInRing(center, radius, emptyOnly: true)) is { } nearest)
                return nearest;
        }

        return null;
    }

    public TileController? GetEmptyTileNearGridCenter() => GetEmptyTile(new Vector2Int(gridSize.X / 2, gridSize.Y / 2), adjacentOnly: false);

    public static Vector2Int ConvertOddQCoordinateToAxial(int x, int y) => new(x, y - (x >> 1));

    public static Vector2Int ConvertAxialCoordinateToOddQ(int q, int r) => new(q, r + (q >> 1));

    public static int GetDistanceBetweenTilesInAxial(Vector2Int a, Vector2Int b)
    {
        var (q, r) = b - a;
        return (Math.Abs(q) + Math.Abs(r) + Math.Abs(q + r)) / 2;
    }

    /// <summary>To the farthest corner.</summary>
    public int GetMaximumDistanceToGridEdge(int q, int r)
    {
        var farthest = 0;
        foreach (var x in (ReadOnlySpan<int>)[0, gridSize.X - 1])
        {
            foreach (var y in (ReadOnlySpan<int>)[0, gridSize.Y - 1])
                farthest = Math.Max(farthest, GetDistanceBetweenTilesInAxial(new Vector2Int(q, r), ConvertOddQCoordinateToAxial(x, y)));
        }

        return farthest;
    }

    public bool IsAxialPositionWithinGridLimits(int q, int r)
    {
        var (x, y) = ConvertAxialCoordinateToOddQ(q, r);
        return IsWithinGrid(x, y);
    }

    private bool IsWithinGrid(int x, int y) => x >= 0 && x < gridSize.X && y >= 0 && y < gridSize.Y;

    private static TileController? PickOrNull(List<TileController> tiles) => tiles.Count == 0 ? null : Chance.Pick(tiles);

    public int GetEmptyTilesCount() => Find(tile => tile.IsItemPlaceable).Count;

    public int GetGeneratorTilesCount(bool onlyExhaustedGenerators, bool allowLockedOrHidden) =>
        GetGeneratorTiles(allowLockedOrHidden, includeTempGens: false)
            .Count(tile => !onlyExhaustedGenerators || !tile.Item.HasProducedItems);

    /// <summary>Producers, which refill; automatic ones, chests and boxes are left out.</summary>
    public List<TileController> GetGeneratorTiles(bool allowLockedOrHidden, bool includeTempGens) => Find(tile =>
        (allowLockedOrHidden || tile.IsDefault)
        && tile.Item.Model is { } item && (item.IsProducer || includeTempGens && item.IsTempGen));

    public List<ItemController> GetItemsByMergeTreeID(string id, bool allowLockedOrHidden, bool allowBubbleItem) =>
        [.. Find(tile => tile.Item.Model?.MergeTreeID == id
            && (allowLockedOrHidden || tile.IsDefault)
            && (allowBubbleItem || !tile.Item.IsBubble)).Select(tile => tile.Item)];

    public List<ItemController> GetHighestLevelItemsByMergeTreeID(string id, bool allowLockedOrHidden, bool allowBubbleItem)
    {
        var items = GetItemsByMergeTreeID(id, allowLockedOrHidden, allowBubbleItem);
        items.RemoveAll(item => item.Model is not { IsMaxLevel: true });
        return items;
    }

    /// <summary>On open tiles, without bubbles.</summary>
    public int GetAmountOfItemOnGrid(ItemModel item)
    {
        var amount = 0;
        foreach (var tile in Tiles)
        {
            if (tile.HasItem(item))
                amount++;
        }

        return amount;
    }

    /// <inheritdoc cref="GetAmountOfItemOnGrid"/>
    public List<ItemController> GetItems(ItemModel item) => [.. Find(tile => tile.HasItem(item)).Select(tile => tile.Item)];

    /// <summary>Takes the first such item off the board.</summary>
    public bool RemoveItem(ItemModel item, MergeTaskController? associatedMergeTask)
    {
        foreach (var tile in Tiles)
        {
            if (!tile.HasItem(item))
                continue;
            if (associatedMergeTask is not null)
                tile.OnTaskClaimed(associatedMergeTask);
            tile.Item.Clear(resetStartPosition: true);
            return true;
        }

        return false;
    }

    private List<TileController> Find(Func<TileController, bool> match)
    {
        var found = new List<TileController>();
        foreach (var tile in Tiles)
        {
            if (match(tile))
                found.Add(tile);
        }

        return found;
    }
}
