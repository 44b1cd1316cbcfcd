namespace Nimbara.UI.Look;

/// <summary>A ring that closes clockwise from the top.</summary>
public sealed class ProgressRing : Gauge
{
    public float Width { get; init; } = 10;

    public Color Track { get; init; } = Palette.Rule;

    public Color Fill { get; init; } = Color.Hex("5FA92B");

    protected override void Paint(Painter painter)
    {
        var radius = (MathF.Min(painter.Size.X, painter.Size.Y) - Width) / 2;
        painter.Stroke(Outline.Circle(painter.Size / 2, radius), Width, Track);
        if (Value > 0)
            painter.Stroke(Outline.Arc(painter.Size / 2, radius, 0, MathF.Min(Value, 1)), Width, Fill);
    }
}
