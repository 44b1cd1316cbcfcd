namespace Nimbara.CreatureResearch;

/// <summary>A light on the creature's body. An arrow circles it until it faces the camera.</summary>
public sealed class TargetMark : Graphic
{
    private const float Radius = 44;

    public Color Glow { get; set { field = value; Redraw(); } } = Color.White;

    /// <summary>The place of the arrow on its circle, in degrees.</summary>
    public float ArrowAngle { get; set { field = value; Redraw(); } }

    public float ArrowScale { get; set { field = value; Redraw(); } } = 1;

    /// <summary>The opacity of the arrow. The mark itself is fainter with it, as if it were behind the body.</summary>
    public float ArrowOpacity { get; set { field = value; Redraw(); } } = 1;

    protected override void Paint(Painter painter)
    {
        var center = painter.Size / 2;
        var nearness = 1 - 0.55f * ArrowOpacity;
        painter.Glow(Outline.Circle(center, 58), 26, Glow.At(0.9f * nearness));
        painter.Fill(Outline.Circle(center, Radius), new Fill.Radial(new(0.38f, 0.34f), 0.7f,
            (0, Color.White.At(nearness)), (0.5f, Color.Mix(Color.White, Glow, 0.45f).At(nearness)), (1, Glow.At(nearness))));
        // A dark outline, because the body may be as light as the mark.
        painter.Stroke(Outline.Circle(center, Radius + 4), 5, Palette.Ink.At(0.55f));
        painter.Stroke(Outline.Circle(center, Radius), 6, Color.White);
        if (ArrowOpacity <= 0)
            return;
        using (painter.Move(center, ArrowAngle, ArrowScale))
        {
            var arrow = Outline.Lines([new(74, -34), new(126, 0), new(74, 34), new(86, 0)], closed: true, corner: 6);
            painter.Stroke(arrow, 12, Palette.Ink.At(0.55f * ArrowOpacity));
            painter.Fill(arrow, Color.White.At(ArrowOpacity));
        }
    }
}
