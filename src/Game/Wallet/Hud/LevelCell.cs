namespace Nimbara.UI.Currency;

/// <summary>The player's level, and the way to the next one. A tap claims the reward of a level, or tells what comes next.</summary>
public sealed class LevelCell : Element
{
    private const float BadgeSide = 56;

    private static readonly Fill coral = new Fill.Linear(90,
        (0, Color.Hex("FFB7A6")), (0.12f, Color.Hex("FFB7A6")), (0.13f, Palette.Coral), (1, Palette.Coral));

    public LevelCell() : base("Level")
    {
        var number = new Label { Style = new TextStyle(Weight.Bold, 42, 50, Tabular: true), Color = Palette.Ink, Align = Side.Center };
        var call = new Label("LEVEL UP") { Style = TextStyles.Small with { Weight = Weight.Bold, Line = 28 }, Color = Palette.Yellow, Align = Side.Center };
        var calling = new Element("Level up") { Margin = new(122, 0, 16, 0), Active = false, Components = { call } };
        var way = new Element("Way") { Margin = new(108, 28, 20, 28), Components = { Bar } };
        var trigger = new XPPopupTrigger();
        var pulse = new UIPulseEffect(Badge) { FinalScale = 1.12f, PulseDurationInSeconds = 0.5f };

        Size = new Vector2(236, 76);
        foreach (var component in (ReadOnlySpan<Component>)
            [new Button { Clicked = { trigger.OnClicked } }, trigger, pulse, new LevelBadge(trigger) { Number = number, Call = calling, Way = way, Pulse = pulse }])
            Components.Add(component);
        Badge.Children.Add(new Element("Number") { Margin = 0, Components = { number } });
        Children.Add([new Element("Ground") { Margin = new(46, 0, 0, 0), Components = { new Shape { Corner = 38, Fill = Palette.Ink.At(0.86f) } } }, way, calling, Badge]);
    }

    /// <summary>How much of the level is done.</summary>
    public ProgressBar Bar { get; } = new() { Track = Color.Hex("5B7E8D80"), Fill = Palette.Coral, Light = Color.Hex("FFC6BA") };

    /// <summary>Where experience flies to.</summary>
    public Element Badge { get; } = new("Badge")
    {
        At = Side.Left, Pivot = Side.Center, Size = new(2 * BadgeSide), Offset = new(BadgeSide, 0),
        Components = { new Shape { Form = ShapeForm.Hexagon, Corner = 9, Fill = coral, Border = new(8, Palette.Ink) } },
    };
}
