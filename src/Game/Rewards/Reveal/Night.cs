namespace Nimbara.UI.Look;

/// <summary>A dark background for special moments, with rings that spread from the middle.</summary>
public sealed class Night : Element
{
    /// <summary>How far the middle of the rings stands above that of the screen.</summary>
    public const float Middle = 230;

    private static readonly Fill dark = new Fill.Radial(new(0.5f, 0.4f), 1.3f,
        (0, Color.Hex("15607A8C")), (0.5f, Color.Hex("0F3A50CC")), (1, Color.Hex("0A2230EB")));

    /// <summary>Keeps the words readable, whatever lies behind them.</summary>
    private static readonly Fill ground = new Fill.Linear(90,
        (0.46f, Color.Hex("0C2C3E00")), (0.63f, Color.Hex("0C2C3E99")), (0.76f, Color.Hex("0C2C3ECC")), (1, Color.Hex("0A2230F5")));

    private static readonly Fill glow = new Fill.Radial(Side.Center, 0.5f,
        (0, Color.Hex("DFFFFAD9")), (0.45f, Color.Hex("7FDAD85C")), (1, Color.Hex("7FDAD800")));

    public Night() : base("Night")
    {
        Margin = 0;
        var still = new Backdrop { Blur = 40, RunsOn = true };
        Children.Add(
        [
            new Element("Sky")
            {
                Margin = 0,
                Components = { still, new Shape { Fill = dark, TakesTouches = true, RunsOn = true }, new Shape { Fill = ground, RunsOn = true }, new UIPanelBlurView { Image = still, IsBlurGeneratedOnEnable = true } },
            },
            new Element("Glow") { Size = new(1440), Offset = new(0, Middle), Components = { new Shape { Fill = glow } } },
            Rings,
        ]);
    }

    /// <summary>The rings. Their owner may scale them.</summary>
    public Element Rings { get; } = new("Rings")
    {
        Size = new(1), Offset = new(0, Middle), Children = { Ring(590, 8, 0.2f), Ring(500, 10, 0.38f), Ring(420, 12, 0.65f) },
    };

    /// <summary>A ring that grows and fades again and again.</summary>
    public static Element Ripple()
    {
        var ring = Ring(420, 10, 0.35f);
        ring.Components.Add(new UIFadeOutPulseAnimation(ring.Get<Shape>()!) { FinalScale = 1.55f, DurationInSeconds = 3 });
        return ring;
    }

    private static Element Ring(float side, float width, float opacity) => new("Ring")
    {
        Size = new(2 * side),
        Components = { new Shape { Form = ShapeForm.Hexagon, Corner = side * 0.135f, Fill = null, Border = new(width, Color.Hex("E6FFFA").At(opacity)) } },
    };
}
