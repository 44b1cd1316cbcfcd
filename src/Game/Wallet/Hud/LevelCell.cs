namespace Nimbara.UI.Currency;

/// <summary>The player's level, and the way to the next one. A tap claims the reward of a level, or tells what comes next.</summary>
public sealed class LevelCell : Element
{
    private const float BadgeSide = 56;

    private static readonly Fill coral = new Fill.Linear(90,
        (0, Color.Hex("FFB7A6")), (0.12f, Color.Hex("FFB7A6")), (0.13f, Palette.Coral), (1, Palette.Coral));

    private static readonly TextStyle call = new(Weight.Bold, 31, 32, Spacing: 0.5f);

    public LevelCell() : base("Level")
    {
        var number = new Label { Style = new TextStyle(Weight.Bold, 42, 50, Tabular: true), Color = Palette.Ink, Align = Side.Center };
        var calling = new Element("Level up")
        {
            Margin = 0, Active = false,
            Children =
            {
                Ripple(),
                new Element("Ground") { Margin = new(46, -10, -8, -4), Components = { new ButtonSurface { Round = true } } },
                new Element("Call") { Margin = new(118, -4, 0, -4), Components = { new Label("LEVEL\nUP") { Style = call, Color = Palette.Text, Align = Side.Center } } },
            },
        };
        var way = new Element("Way") { Margin = new(108, 28, 20, 28), Components = { Bar } };
        var trigger = new XPPopupTrigger();
        Experience = new CurrencyUnitView(CurrencyType.XP) { FillImage = Bar, CurrencyAnimateTarget = Badge };
        var pulse = new UIPulseEffect(Badge) { FinalScale = 1.12f, PulseDurationInSeconds = 0.5f };

        Size = new Vector2(236, 76);
        foreach (var component in (ReadOnlySpan<Component>)
            [new Button { Clicked = { trigger.OnClicked } }, trigger, pulse, Experience, new LevelBadge(trigger) { Experience = Experience, Number = number, Call = calling, Way = way, Pulse = pulse }])
            Components.Add(component);
        Badge.Children.Add(new Element("Number") { Margin = 0, Components = { number } });
        Children.Add([new Element("Ground") { Margin = new(46, 0, 0, 0), Components = { new Shape { Corner = 38, Fill = Palette.Ink.At(0.86f) } } }, way, calling, Badge]);
    }

    public CurrencyUnitView Experience { get; }

    /// <summary>How much of the level is done.</summary>
    public ProgressBar Bar { get; } = new() { Track = Color.Hex("5B7E8D80"), Fill = Palette.Coral, Light = Color.Hex("FFC6BA") };

    /// <summary>Where experience flies to.</summary>
    public Element Badge { get; } = new("Badge")
    {
        At = Side.Left, Pivot = Side.Center, Size = new(2 * BadgeSide), Offset = new(BadgeSide, 0),
        Components = { new Shape { Form = ShapeForm.Hexagon, Corner = 9, Fill = coral, Border = new(8, Palette.Ink) } },
    };

    /// <summary>Leaves the badge while it calls.</summary>
    private static Element Ripple()
    {
        var ring = new Shape { Form = ShapeForm.Hexagon, Corner = 10, Fill = null, Border = new(7, Color.White.At(0.8f)) };
        return new Element("Ripple")
        {
            At = Side.Left, Pivot = Side.Center, Size = new(2 * BadgeSide), Offset = new(BadgeSide, 0),
            Components = { ring, new UIFadeOutPulseAnimation(ring) { FinalScale = 1.3f, DurationInSeconds = 1.6f } },
        };
    }
}
