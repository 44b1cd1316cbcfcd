namespace Nimbara.UI.Look;

/// <summary>
/// A large panel with a bar on top that says what it is. Its height follows what is added to <see cref="Body"/>:
/// <c>new Sheet("icons/settings", "Settings") { Body = { Children = { … } } }</c>.
/// </summary>
public sealed class Sheet : Panel
{
    private const float BarHeight = 148;

    /// <param name="icon">Stands in the office's hexagon.</param>
    /// <param name="title">In a word or two.</param>
    /// <param name="scrolls">Takes the height of the screen instead, and lets the body move in it.</param>
    public Sheet(string icon, string title, bool scrolls = false) : base("Sheet")
    {
        Title = new Label(title) { Style = TextStyles.Panel with { Size = 56, Line = 64 }, Color = Palette.Text, Fit = LabelFit.Shrink };
        Surface.Corner = 60;
        Size = new Vector2(1016, 0);
        Components.Add(new Mask());
        Components.Add(new Column { Stretch = true, FitHeight = !scrolls });
        Body.Components.Add(new Column { Padding = new(44, 36, 44, 52), Spacing = 28, Stretch = true, FitHeight = true });
        Children.Add(Bar(icon));
        if (!scrolls)
        {
            Children.Add(Body);
            return;
        }

        Margin = new Edges(32, 176, 32, 120);
        Size = Vector2.Zero;
        Body.Along = Side.Top;
        Children.Add(new Element("Window") { Grow = 1, Components = { new Mask(), new ScrollView { Content = Body } }, Children = { Body } });
    }

    public Label Title { get; }

    public RoundButton CloseButton { get; } = new("icons/close", "Close") { At = Side.Right, Offset = new(-36, 0), Radius = 44, Sound = "" };

    public Element Body { get; } = new("Body");

    private Element Bar(string icon) => new("Bar")
    {
        Size = new(0, BarHeight),
        Components = { new Shape { Fill = Color.White } },
        Children =
        {
            new Element("Line") { Along = Side.Bottom, Size = new(0, 3), Components = { new Shape { Fill = Color.Hex("D3E3E5") } } },
            new Element("Hexagon")
            {
                At = Side.Left, Size = new(100, 100), Offset = new(36, 0),
                Components = { new Shape { Form = ShapeForm.Hexagon, Corner = 8, Fill = Palette.Yellow } },
                Children = { new Element { Margin = 22, Components = { new Picture(icon) { Color = Palette.Text } } } },
            },
            new Element("Title") { Margin = new(160, 0, 150, 0), Components = { Title } },
            CloseButton,
        },
    };
}
