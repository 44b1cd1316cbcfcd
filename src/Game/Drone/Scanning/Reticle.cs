namespace Nimbara.CreatureResearch;

/// <summary>A ring in the middle of the screen. It closes while it is on a target, and its outer ring turns.</summary>
public sealed class Reticle : Gauge
{
    private const float Inner = 150;
    private const float Outer = 196;

    public Color Fill { get; set { field = value; Redraw(); } } = Color.White;

    /// <summary>The opacity of the closed part.</summary>
    public float FillOpacity { get; set { field = value; Redraw(); } } = 1;

    /// <summary>The rotation of the outer ring, in full turns.</summary>
    public float Turn { get; set { field = value; Redraw(); } }

    protected override void Paint(Painter painter)
    {
        var center = painter.Size / 2;
        painter.Stroke(Outline.Circle(center, Inner), 30, Palette.Ink.At(0.5f));
        painter.Stroke(Outline.Circle(center, Inner), 16, Color.White.At(0.45f));
        if (Value > 0)
            painter.Stroke(Outline.Arc(center, Inner, 0, MathF.Min(Value, 0.9999f)), 20, Fill.At(FillOpacity));
        for (var i = 0; i < 4; i++)
        {
            var from = i / 4f + 0.045f + Turn;
            painter.Stroke(Outline.Arc(center, Outer, from, from + 0.16f), 15, Palette.Ink.At(0.5f));
            painter.Stroke(Outline.Arc(center, Outer, from, from + 0.16f), 8, Color.White);
        }
    }
}
