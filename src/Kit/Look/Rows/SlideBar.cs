namespace Nimbara.UI.Look;

/// <summary>A slider with a hexagon for a knob.</summary>
public sealed class SlideBar : Element
{
    private const float KnobSide = 34;

    public SlideBar(string name = "") : base(name)
    {
        Size = new Vector2(480, 96);
        Slider.Bar = new Element("Bar") { AnchorMin = Vector2.Zero, AnchorMax = Side.TopLeft, Components = { new Shape { Corner = 8, Fill = Palette.Teal } } };
        Slider.Knob = new Element("Knob") { At = Side.Center, Size = new(2 * KnobSide, 2 * KnobSide), Components = { new KnobSurface() } };
        Components.Add(Slider);
        Children.Add(new Element("Track")
        {
            AnchorMin = Side.Left, AnchorMax = Side.Right, Size = new(-2 * KnobSide, 16),
            Components = { new Shape { Corner = 8, Fill = Palette.Rule } },
            Children = { Slider.Bar, Slider.Knob },
        });
    }

    public Slider Slider { get; } = new();
}
