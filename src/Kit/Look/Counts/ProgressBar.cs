namespace Nimbara.UI.Look;

/// <summary>A round bar with a line of light on its fill.</summary>
public sealed class ProgressBar : Gauge
{
    public Color Track { get; set; } = Palette.Rule;

    public Color Fill { get; set; } = Palette.Yellow;

    public Color Light { get; set; } = Palette.YellowLight;

    protected override void Paint(Painter painter)
    {
        var (width, height) = (painter.Size.X, painter.Size.Y);
        painter.Fill(Bar(0, 0, width, height), Track);
        if (Value <= 0)
            return;
        var filled = MathF.Max(height, width * MathF.Min(Value, 1));
        painter.Fill(Bar(0, 0, filled, height), Fill);
        painter.Fill(Bar(height * 0.4f, height * 0.58f, filled - height * 0.8f, height * 0.22f), Light);
    }

    private static Outline Bar(float left, float bottom, float width, float height) =>
        Outline.Rounded(new Rect(left, bottom, width, height), height / 2);
}
