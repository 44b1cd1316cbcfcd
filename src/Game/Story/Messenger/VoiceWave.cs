namespace Nimbara.Story;

/// <summary>The ups and downs of a voice, and how much of it has been heard.</summary>
public sealed class VoiceWave : Gauge
{
    private const float Step = 14;

    protected override void Paint(Painter painter)
    {
        var (width, height) = (painter.Size.X, painter.Size.Y);
        for (var i = 0; i * Step + Step / 2 < width; i++)
        {
            var loudness = 0.35f + 0.65f * MathF.Abs(MathF.Sin(i * 0.9f) * MathF.Cos(i * 0.37f));
            var tall = height * loudness;
            using var bar = Outline.Rounded(new Rect(i * Step, (height - tall) / 2, Step / 2, tall), Step / 4);
            painter.Fill(bar, Palette.Text2.At((i + 1) * Step <= Value * width ? 1 : 0.35f));
        }
    }
}
