namespace Nimbara.UI.Look;

/// <summary>What the player takes hold of to move it: a white hexagon on a lip, as wide as its element.</summary>
public sealed class KnobSurface : Graphic
{
    protected override void Paint(Painter painter)
    {
        var (center, side) = (painter.Size / 2, painter.Size.X / 2);
        var (corner, half) = (side / 5, new Vector2(0, side / 14));
        using var lip = Outline.Hexagon(center - half, side, corner);
        painter.Glow(lip, side / 4, Palette.Shade.At(0.35f), new Vector2(0, -side / 8));
        painter.Fill(lip, ButtonTone.White.Lip);
        painter.Fill(Outline.Hexagon(center + half, side, corner), Color.White);
    }
}
