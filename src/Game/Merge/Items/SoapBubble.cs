namespace Drennic.Merge;

/// <summary>A bubble with an open middle, in which something can be seen.</summary>
public sealed class SoapBubble : Graphic
{
    private static readonly Fill skin = new Fill.Radial(new Vector2(0.44f, 0.57f), 0.52f,
        (0, Color.Hex("EAFBFF0D")), (0.7f, Color.Hex("BDEBFF47")), (0.93f, Color.Hex("7FC6EEBF")), (1, Color.Hex("FFFFFFF2")));

    protected override void Paint(Painter painter)
    {
        var (center, radius) = (painter.Size / 2, painter.Size.X / 2);
        painter.Fill(Outline.Circle(center, radius), skin);
        painter.Stroke(Outline.Arc(center, radius * 0.78f, 0.78f, 0.95f), 8, Color.White);
        painter.Stroke(Outline.Arc(center, radius * 0.81f, 0.31f, 0.44f), 6, Color.Hex("F7A9C4E6"));
    }
}
