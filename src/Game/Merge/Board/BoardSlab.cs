namespace Drennic.Merge;

/// <summary>What the tiles are set into: their hexagons grown together, with a lip and a shadow.</summary>
public sealed class BoardSlab : Graphic
{
    private const float Rim = 13;
    private const float Lip = 14;

    private readonly List<Vector2> tiles = [];

    /// <param name="center">Counted from the upper left corner of the board.</param>
    public void AddTile(Vector2 center)
    {
        tiles.Add(center);
        Redraw();
    }

    protected override void Paint(Painter painter)
    {
        if (tiles.Count == 0)
            return;
        var corner = new Vector2(0, painter.Size.Y);
        var slab = Outline.Union(tiles.Select(tile => Outline.Hexagon(corner + tile, TileView.Size.X / 2 + Rim, 18)));
        painter.Glow(slab, 26, Color.Hex("0B334673"), new Vector2(0, -26));
        using (painter.Move(new Vector2(0, -Lip)))
            painter.Fill(slab, Color.Hex("0E3D50"));
        painter.Fill(slab, Color.Hex("1D5E73"));
    }
}
