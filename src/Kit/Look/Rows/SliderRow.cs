namespace Nimbara.UI.Look;

/// <summary>A slider with what it changes.</summary>
public sealed class SliderRow : Element
{
    private readonly SlideBar bar = new() { Grow = 1 };

    public SliderRow(string text) : base(text)
    {
        Size = new Vector2(0, 104);
        Components.Add(new Row { Spacing = 32, Align = Side.Left });
        Children.Add([new Element("Text") { Size = new(220, 48), Components = { new Label(text) { Style = TextStyles.Row, Color = Palette.Text, Fit = LabelFit.Shrink } } }, bar]);
        bar.Size = bar.Size with { X = 0 };
    }

    public Slider Slider => bar.Slider;
}
