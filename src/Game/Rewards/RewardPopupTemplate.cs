namespace Nimbara.UI;

/// <summary>A moment of its own for what the player was given.</summary>
public sealed class RewardPopupTemplate : Element
{
    private static readonly Fill night = new Fill.Radial(new(0.5f, 0.4f), 1.3f,
        (0, Color.Hex("15607A8C")), (0.5f, Color.Hex("0F3A50CC")), (1, Color.Hex("0A2230EB")));

    /// <summary>Keeps the words readable, whatever lies behind them.</summary>
    private static readonly Fill ground = new Fill.Linear(90, (0.5f, Color.Hex("0C2C3E00")), (0.72f, Color.Hex("0C2C3EB8")), (1, Color.Hex("0A2230F5")));

    private static readonly Fill glow = new Fill.Radial(Side.Center, 0.5f,
        (0, Color.Hex("DFFFFAD9")), (0.45f, Color.Hex("7FDAD85C")), (1, Color.Hex("7FDAD800")));

    public RewardPopupTemplate() : base("Reward")
    {
        var title = new Label("Reward") { Style = TextStyles.Moment, Color = Color.White, Align = Side.Center, Fit = LabelFit.Shrink };
        var still = new Backdrop { Blur = 40 };
        var plates = new HexGrid { FitWidth = true, FitHeight = true };
        var group = new Group();
        var display = new PopupDisplay { TitleTextDisplay = title, SuccessAnimationLengthInSeconds = 1.5f };
        var flights = new PopupWithRewards { PopupDisplay = display, CanvasGroup = group };
        var view = new RewardPopupView { RewardGrid = plates, PopupDisplay = display, PopupWithRewards = flights };
        Margin = 0;
        Components.Add(group);
        Components.Add(display);
        Components.Add(view);
        Components.Add(flights);
        Components.Add(new PopupFadeOutOnClose { PopupDisplay = display, CanvasGroup = group, PlayOnSuccess = false });
        Children.Add(
        [
            new Element("Night") { Margin = 0, Components = { still, new Shape { Fill = night, TakesTouches = true }, new Shape { Fill = ground }, new UIPanelBlurView { Image = still, IsBlurGeneratedOnEnable = true } } },
            new Element("Moment")
            {
                Size = new(1080, 1080), Offset = new(0, 230), Components = { new PopIn() },
                Children =
                {
                    new Element("Glow") { Size = new(1440, 1440), Components = { new Shape { Fill = glow } } },
                    Ring(590, 8, 0.2f), Ring(500, 10, 0.38f), Ring(420, 12, 0.65f), Ripple(),
                    new Confetti(),
                    new Element("Plates") { Components = { plates } },
                },
            },
            new Element("Title") { Size = new(960, 100), Offset = new(0, -400), Components = { title } },
            new PushButton("Claim")
            {
                Size = new(540, 146), Offset = new(0, -755), Label = { Style = TextStyles.BigButton }, Clicked = { view.Claim },
            },
        ]);
    }

    private static Element Ring(float side, float width, float opacity) => new("Ring")
    {
        Size = new(2 * side),
        Components = { new Shape { Form = ShapeForm.Hexagon, Corner = side * 0.135f, Fill = null, Border = new(width, Color.Hex("E6FFFA").At(opacity)) } },
    };

    /// <summary>A ring that leaves the others outwards.</summary>
    private static Element Ripple()
    {
        var ring = Ring(420, 10, 0.35f);
        ring.Components.Add(new UIFadeOutPulseAnimation(ring.Get<Shape>()!) { FinalScale = 1.55f, DurationInSeconds = 3 });
        return ring;
    }
}
