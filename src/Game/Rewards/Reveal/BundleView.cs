using System.Globalization;

namespace Nimbara.UI;

/// <summary>Several things in one package. It trembles until it is opened; then it stands aside and tells how much is still in it.</summary>
public sealed class BundleView : Element
{
    private const float Rest = 2;

    private readonly Element closed;
    private readonly Element white;
    private readonly Element glow;
    private readonly Element open;
    private readonly Element call = new("Call")
    {
        Size = new(800, 80), Offset = new(0, -410), Components = { new Label("Tap to open") { Style = TextStyles.Panel, Color = Color.White, Align = Side.Center } },
    };

    private readonly Element sparks = new("Sparks") { Size = new(1), Offset = new(0, Night.Middle), Children = { new Sparks() } };
    private readonly Label left = new() { Style = TextStyles.PopUp with { Tabular = true }, Color = Palette.Text, Align = Side.Center };

    /// <param name="picture">What is printed on the package.</param>
    public BundleView(Sprite? picture) : base("Bundle")
    {
        white = new Element("White") { Margin = 0, Components = { new Picture("rewards/bundle") { Silhouette = true, Color = Color.White.At(0) } } };
        closed = new Element("Package")
        {
            Size = new(800), Offset = new(0, Night.Middle + 20),
            Components = { new Picture("rewards/bundle") { Shadow = new(new(0, -30), 30, Palette.Shade.At(0.5f)) } },
            Children = { new Element("Picture") { Size = new(310), Offset = new(0, -36), Components = { new Picture { Sprite = picture } } }, white },
        };
        glow = new Element("Glow")
        {
            Size = new(1300), Offset = new(0, Night.Middle),
            Components = { new Shape { Fill = new Fill.Radial(Side.Center, 0.5f, (0, Color.White), (1, Color.White.At(0))), Color = Color.White.At(0) } },
        };
        open = new Element("Open package")
        {
            Size = new(290), Offset = new(0, -775), Active = false, Components = { new Picture("rewards/bundle_open"), new PopIn() },
            Children =
            {
                new Element("Left")
                {
                    At = Side.BottomRight, Pivot = Side.Center, Size = new(108), Offset = new(-26, 70),
                    Components = { new Shape { Form = ShapeForm.Ellipse, Fill = Palette.Foam, Border = new(7, Palette.Ink) } },
                    Children = { new Element { Margin = 0, Components = { left } } },
                },
            },
        };
        Margin = 0;
        Children.Add([sparks, glow, closed, call, open]);
    }

    /// <summary>The number of rewards that are still in it. It bobs whenever one leaves.</summary>
    public int Left
    {
        set
        {
            var text = value.ToString(CultureInfo.InvariantCulture);
            if (left.Text == text)
                return;
            left.Text = text;
            Tweens.Complete(open);
            open.PunchScale(new Vector3(0.08f, -0.12f, 0), 0.35f, 1).Owner(open).RealTime();
        }
    }

    public void Tremble() => Tweens.Sequence()
        .Interval(Rest)
        .Append(Turn(4, 0.06f)).Append(Turn(-4, 0.12f)).Append(Turn(3, 0.1f)).Append(Turn(0, 0.08f))
        .Loop(Tween.Forever).Owner(closed).RealTime();

    /// <summary>It swells and turns white, and then it is open.</summary>
    public void Burst(float seconds)
    {
        Tweens.Kill(closed);
        sparks.Active = call.Active = false;
        closed.ScaleTo(1.5f, seconds).Ease(Ease.InCubic).RealTime();
        white.Get<Picture>()!.FadeTo(1, seconds / 2).RealTime();
        glow.Get<Shape>()!.FadeTo(0.75f, seconds).RealTime();
        glow.ScaleTo(1.35f, seconds).RealTime();
    }

    /// <param name="count">The number of rewards in it.</param>
    public void Open(int count)
    {
        left.Text = count.ToString(CultureInfo.InvariantCulture);
        closed.Destroy();
        glow.Destroy();
        open.Active = true;
    }

    private Tween Turn(float angle, float seconds) => closed.RotateTo(new Vector3(0, 0, angle), seconds);
}
