namespace Nimbara.UI.Look;

/// <summary>Three small signs of the agency take turns to jump while something is on its way.</summary>
public sealed class LoadingDots : Graphic
{
    private const int Count = 3;
    private const float Side = 15;
    private const float Distance = 52;
    private const float Jump = 22;
    private const double Round = 1.2;

    protected override void OnUpdate() => Redraw();

    protected override void Paint(Painter painter)
    {
        for (var i = 0; i < Count; i++)
        {
            var turn = (Clock.RealTime / Round - i * 0.15) % 1;
            var height = MathF.Max(0, MathF.Sin((float)turn * MathF.Tau));
            var place = painter.Size / 2 + new Vector2((i - 1) * Distance, height * Jump);
            painter.Fill(Outline.Hexagon(place, Side, 3), Color.Mix(Palette.Rule, Palette.Yellow, height));
        }
    }
}
