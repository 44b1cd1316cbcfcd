namespace Nimbara.UI.Look;

/// <summary>The knob and track of a switch.</summary>
public sealed class SwitchSurface : Graphic
{
    private const float Lip = 4;

    private static readonly Outline tick = Outline.Lines([new(-11, 1), new(-3, -8), new(12, 9)]);

    /// <summary>Where the knob stands, from 0 for off to 1 for on.</summary>
    public float Position { get; set { field = value; Redraw(); } }

    public bool IsUsable { get; set { field = value; Redraw(); } } = true;

    protected override void Paint(Painter painter)
    {
        var (width, height) = (painter.Size.X, painter.Size.Y);
        var radius = height / 2 - 6;
        var track = Color.Mix(Palette.Rule, IsUsable ? Palette.Teal : Palette.Off, Position);
        painter.Fill(Outline.Rounded(new Rect(0, 0, width, height), height / 2), track);

        var knob = new Vector2(float.Lerp(height / 2, width - height / 2, Position), height / 2 + Lip / 2);
        painter.Fill(Outline.Circle(knob - new Vector2(0, Lip), radius), Color.Mix(Color.Hex("9DB8BD"), Palette.TealLip, Position));
        painter.Fill(Outline.Circle(knob, radius), Color.White);
        using (painter.Move(knob))
            painter.Stroke(tick, 7, Palette.Teal.At(Position));
    }
}
