namespace Drennic.Merge;

/// <summary>What the board is built from.</summary>
public static class MergeBoardTemplates
{
    public static void Register()
    {
        Assets.AddTemplate("MergeGridView", Board);
        Assets.AddTemplate("MergeTile", Tile);
    }

    private static Element Board()
    {
        var grounds = new Element("Grounds") { Margin = 0 };
        var tiles = new Element("Tiles") { Margin = 0 };
        var slab = new BoardSlab();
        var notes = MergeNotes();
        return new Element("Merge board")
        {
            Components = { new MergeGridView { GridContainer = tiles, Grounds = grounds, Slab = slab, MergeNotes = notes }, notes, new AspectRatioGridScaler() },
            Children = { new Element("Slab") { Margin = 0, Components = { slab } }, grounds, tiles },
        };
    }

    private static Element Tile()
    {
        var surface = new Picture();
        var background = new Picture { Enabled = false };
        var clouds = new Picture();
        var selection = new Element("Selection") { Margin = 0, Active = false, Components = { new HexagonRing() } };
        var display = new ItemDisplay();
        var item = display.Add(new ItemView(display) { Background = background });
        display.Add(new DebugItemView { DebugLevel = display.Level, ItemView = item });
        return new Element
        {
            At = Side.TopLeft, Pivot = Side.Center, Size = TileView.Size, Tags = { "Tile" },
            Components =
            {
                new TileView { Item = item, Ground = surface, TileStatusImage = clouds, SelectedHighlight = selection, ItemCanvasGroup = display.Group },
                new PolygonCollider { Points = corners, Rests = true },
            },
            Children =
            {
                new Element("Ground") { At = Side.TopLeft, Pivot = Side.Center, Size = TileView.Size, Components = { surface, background } },
                selection,
                display,
                new Element("Clouds") { Margin = 0, Active = false, Components = { clouds } },
            },
        };
    }

    /// <summary>Eight notes that rise.</summary>
    public static PlayAudioByIndex MergeNotes() => new([.. Enumerable.Range(1, 8).Select(static note => $"merge[{note}]")]);

    private static readonly Vector2[] corners = [.. Enumerable.Range(0, 6).Select(static corner =>
    {
        var (sin, cos) = MathF.SinCos(corner * MathF.Tau / 6);
        return new Vector2(cos, sin) * TileView.Size.X / 2;
    })];
}
