namespace Drennic.Merge;

/// <summary>A line round a tile, with an edge that sets it off from any ground, and a glow. Unless told otherwise, it marks what is selected.</summary>
public sealed class HexagonRing : Graphic
{
    private const float Corner = 14;

    public Color Line { get; init; } = Palette.Yellow;

    public Color Edge { get; init; } = Palette.Ink;

    public Color Glow { get; init; } = Palette.Yellow.At(0.9f);

    protected override void Paint(Painter painter)
    {
        var ring = Outline.Hexagon(painter.Size / 2 + new Vector2(0, 2), painter.Size.X / 2 - 2, Corner);
        painter.Glow(ring, 12, Glow, width: 16);
        painter.Stroke(ring, 15, Edge);
        painter.Stroke(ring, 9, Line);
    }
}
