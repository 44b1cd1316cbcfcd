namespace Nimbara.Story;

/// <summary>Somebody is typing.</summary>
public sealed class TypingDots : Graphic
{
    private const double Round = 1.1;
    private const float Distance = 30;

    protected override void OnUpdate() => Redraw();

    protected override void Paint(Painter painter)
    {
        using var ground = Outline.Rounded(new Rect(0, 0, painter.Size.X, painter.Size.Y), painter.Size.Y / 2);
        painter.Fill(ground, Color.White);
        for (var i = 0; i < 3; i++)
        {
            var turn = (float)((Clock.RealTime / Round - i * 0.16) % 1);
            var height = MathF.Max(0, MathF.Sin(turn * MathF.Tau));
            using var dot = Outline.Circle(painter.Size / 2 + new Vector2((i - 1) * Distance, height * 9 - 2), 8.5f);
            painter.Fill(dot, Palette.Text2.At(0.5f + 0.5f * height));
        }
    }
}
