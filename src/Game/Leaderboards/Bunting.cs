namespace Nimbara.Leaderboards;

/// <summary>Pennants on a line.</summary>
internal sealed class Bunting : Graphic
{
    private const int Pennants = 11;
    private static readonly Color[] colors = [Palette.Red, Palette.Yellow, Color.White, Palette.Teal];

    protected override void Paint(Painter painter)
    {
        var (width, height) = (painter.Size.X, painter.Size.Y);
        for (var i = 0; i < Pennants; i++)
        {
            var (left, right) = (On((i + 0.12f) / Pennants), On((i + 0.88f) / Pennants));
            var flag = Outline.Lines([left, right, (left + right) / 2 - new Vector2(0, 84)], closed: true, corner: 5);
            painter.Fill(flag, colors[i % colors.Length]);
            painter.Stroke(flag, 7, Palette.Text);
        }

        painter.Stroke(Outline.Lines(Enumerable.Range(0, 41).Select(i => On(i / 40f))), 8, Palette.Text);

        Vector2 On(float t) => new(width * t, height - 20 - 74 * MathF.Sin(t * MathF.PI));
    }
}
