using System.Globalization;

namespace Nimbara.UI.Look;

/// <summary>A large copy of the top bar's badge, which grows out of it and returns.</summary>
public sealed class LevelMedal : Element
{
    private const float Radius = 300;
    private const float RadiusInBar = 56;

    private readonly Label number = new()
    {
        Style = new TextStyle(Weight.Bold, 300, 310, Spacing: -14), Color = Palette.Text, Align = Side.Center, Fit = LabelFit.Shrink,
    };

    private readonly Element turning;

    public LevelMedal() : base("Medal")
    {
        turning = new Element("Number") { Size = new(450, 320), Offset = new(0, -44), Components = { number } };
        Size = new Vector2(2 * Radius);
        Components.Add(new Face());
        Children.Add(
        [
            new Element("Word")
            {
                Size = new(400, 60), Offset = new(0, 132), Components = { new Label("Level") { Style = TextStyles.PopUp, Color = Palette.Text, Align = Side.Center } },
            },
            turning,
        ]);
    }

    /// <summary>Comes out of the top bar, and turns its number over.</summary>
    /// <param name="level">The new one.</param>
    /// <param name="seconds">Until it hangs where it belongs.</param>
    /// <param name="owner">The owner of the tweens.</param>
    public void Rise(int level, float seconds, object owner)
    {
        Write(level - 1);
        var (start, end, place) = (PlaceInBar, Position, Offset);
        Position = start;
        LocalScale = new Vector3(RadiusInBar / Radius);
        this.ScaleTo(1, seconds).Ease(Ease.OutBack).Owner(owner).RealTime();
        Tweens.To(static () => 0, share => Position = Vector3.Lerp(start, end, share), 1, seconds).Ease(Ease.OutCubic).Owner(owner).RealTime()
            .OnCompleted(() => Offset = place);
        Tweens.Sequence().Interval(seconds)
            .Append(turning.ScaleXTo(0, 0.12f).Ease(Ease.InCubic)).Call(() => Write(level)).Append(turning.ScaleXTo(1, 0.22f).Ease(Ease.OutBack))
            .Owner(owner).RealTime();
    }

    public void Return(float seconds)
    {
        var (start, end) = (Position, PlaceInBar);
        this.ScaleTo(RadiusInBar / Radius, seconds).Ease(Ease.InCubic).RealTime();
        Tweens.To(static () => 0, share => Position = Vector3.Lerp(start, end, share), 1, seconds).Ease(Ease.InCubic).Owner(this).RealTime();
    }

    private Vector3 PlaceInBar => Scenes.GetAll<CurrencyLocation>().FirstOrDefault(static place => place.RewardType == RewardType.XP)?.Location ?? Position;

    private void Write(int level) => number.Text = level.ToString(CultureInfo.InvariantCulture);

    private sealed class Face : Graphic
    {
        protected override void Paint(Painter painter)
        {
            var (center, side, lip) = (painter.Size / 2, painter.Size.X / 2, new Vector2(0, -26));
            var rim = Outline.Hexagon(center, side, 40);
            var body = Outline.Union([rim, Outline.Hexagon(center + lip, side, 40)]);
            painter.Glow(body, 26, Palette.Shade.At(0.5f), new Vector2(0, -18));
            painter.Fill(body, Color.Hex("9C3A2D"));
            painter.Stroke(body, 16, Palette.Ink);
            painter.Fill(rim, Palette.Coral);
            using (painter.Clip(rim))
                painter.Stroke(Outline.Hexagon(center - new Vector2(0, 10), side - 4, 40), 22, Color.Hex("FFB7A6"));
            painter.Fill(Outline.Hexagon(center, side - 34, 34), Fill.TopDown(Color.Hex("FF9484"), Palette.Coral));
            painter.Stroke(rim, 16, Palette.Ink);
        }
    }
}
