namespace Drennic.Merge;

/// <summary>Part of a circle on its track.</summary>
public sealed class TimerRing : Graphic
{
    private const float Width = 10;

    /// <summary>A ring that runs for minutes would else be drawn anew in every frame, though nobody sees it move.</summary>
    private const int Steps = 180;

    private static readonly Color track = Color.Hex("E0A83C73");
    private static readonly Color fill = Color.Hex("5FA92B");

    private int shown;

    /// <summary>From 0 to 1.</summary>
    public float Amount
    {
        set
        {
            var step = (int)MathF.Round(value * Steps);
            if (step == shown)
                return;
            shown = step;
            Redraw();
        }
    }

    protected override void Paint(Painter painter)
    {
        var (center, radius) = (painter.Size / 2, painter.Size.X / 2 - Width / 2);
        painter.Stroke(Outline.Circle(center, radius), Width, track);
        if (shown > 0)
            painter.Stroke(Outline.Arc(center, radius, 0, (float)shown / Steps), Width, fill);
    }
}
