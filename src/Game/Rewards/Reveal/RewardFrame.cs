namespace Nimbara.UI;

/// <summary>One reward on a plate of its own, with its name below. Its picture can fly to where it belongs.</summary>
public sealed class RewardFrame : Element
{
    private const float PlateSide = 330;
    private const float SettleTime = 0.3f;

    private readonly Group group = new();
    private readonly Element plate;
    private readonly Element words;

    public RewardFrame(Reward reward, RewardWords says) : base("Reward")
    {
        Icon = new AnimateToViewOnReward
        {
            RewardType = reward.RewardType, ScaleBeforeMoving = false, FinalScale = 0.14f,
            OnRewardAnimationComplete = () => EventManager.TriggerEvent(new CurrencyUpdateViewsEvent(reward.RewardType)),
        };
        plate = new Element("Plate")
        {
            Size = new(2 * PlateSide), Offset = new(0, Night.Middle), Components = { new Plate() },
            Children =
            {
                // Giants fill their pictures up to the corners, which the plate does not have.
                new Element("Picture") { Size = new(reward.RewardType is RewardType.CREATURE_ENABLE ? 480 : 560), Components = { new Picture { Sprite = AssetLoader.GetRewardSprite(reward) }, Icon } },
            },
        };
        words = new Element("Words")
        {
            Margin = 0,
            Children =
            {
                Text(says.Name, TextStyles.Moment, Color.White, -362),
                Text(says.Count, TextStyles.Panel with { Size = 44 }, Palette.Yellow, -444),
                new Element("Text")
                {
                    Size = new(820, 112), Offset = new(0, -548),
                    Components =
                    {
                        new Label(says.Text)
                        {
                            Style = TextStyles.Body with { Size = 38, Line = 52 }, Color = Palette.Text2OnDark, Align = Side.Top, Fit = LabelFit.Shrink,
                        },
                    },
                },
            },
        };
        (Margin, Active) = (0, false);
        Components.Add(group);
        Children.Add([plate, words]);
    }

    public AnimateToViewOnReward Icon { get; }

    /// <summary>Jumps out of the middle.</summary>
    public void PopIn(float seconds)
    {
        Active = true;
        plate.LocalScale = new Vector3(0.2f);
        plate.ScaleTo(1, seconds).Ease(Ease.OutBack).Owner(this).RealTime();
        group.Opacity = 0;
        group.FadeTo(1, seconds / 2).Owner(this).RealTime();
        words.Offset = new Vector2(0, -60);
        words.OffsetYTo(0, seconds).Ease(Ease.OutCubic).Owner(this).RealTime();
    }

    /// <summary>Skips the rest of the entrance, for an impatient player.</summary>
    public void Settle()
    {
        Tweens.Kill(this);
        (Active, group.Opacity, words.Offset) = (true, 1, Vector2.Zero);
        plate.LocalScale = new Vector3(0.9f);
        plate.ScaleTo(1, SettleTime).Ease(Ease.OutBack).Owner(this).RealTime();
    }

    /// <summary>Fades out to make room for the next one. Its picture is already flying to the HUD.</summary>
    public void Leave(float seconds)
    {
        Tweens.Kill(this);
        plate.ScaleTo(0.8f, seconds).Ease(Ease.InCubic).Owner(this).RealTime();
        group.FadeTo(0, seconds).Owner(this).RealTime().OnCompleted(Destroy);
    }

    private static Element Text(string text, TextStyle style, Color color, float height) => new(text)
    {
        Size = new(960, 100), Offset = new(0, height),
        Components = { new Label(text) { Style = style, Color = color, Align = Side.Center, Fit = LabelFit.Shrink } },
    };

    private sealed class Plate : Graphic
    {
        protected override void Paint(Painter painter)
        {
            var (center, side, lip) = (painter.Size / 2, painter.Size.X / 2, new Vector2(0, -18));
            var face = Outline.Hexagon(center, side, 42);
            painter.Glow(face, 26, Palette.Shade.At(0.45f), new Vector2(0, -34));
            painter.Fill(Outline.Union([face, Outline.Hexagon(center + lip, side, 42)]), Color.Hex("6FB9BE"));
            painter.Fill(face, Fill.TopDown(Color.White, Color.Hex("C9ECEA")));
        }
    }
}
