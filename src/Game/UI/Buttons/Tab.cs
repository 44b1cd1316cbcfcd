namespace Nimbara.UI.Look;

/// <summary>One place of a <see cref="TabBar"/>.</summary>
public sealed class Tab : Element
{
    private const float HexagonSide = 84;
    private const float Lip = 10;

    /// <summary>How far the chosen icon stands above the others.</summary>
    private const float Rise = 28;

    private readonly Element chosen;
    private readonly Element other;

    /// <param name="picture">Such as "icons/map".</param>
    /// <param name="name">In one word.</param>
    public Tab(string picture, string name) : base(name)
    {
        (chosen, other, Grow) = (Place(picture, name, isChosen: true), Place(picture, name, isChosen: false), 1);
        Components.Add(Button);
        Components.Add(Group);
        Children.Add([other, chosen, new Element("Corner") { At = Side.Top, Size = new(100, 90), Children = { Badge } }]);
        Button.Clicked.Add(static () => AudioManager.Play("tab"));
        Button.StateChanged += state => Group.Opacity = state == ControlState.Off ? 0.35f : 1;
    }

    public Button Button { get; } = new();

    public Group Group { get; } = new();

    public ActionList Clicked => Button.Clicked;

    public Badge Badge { get; } = new();

    /// <summary>The player is there.</summary>
    public bool IsChosen
    {
        set => (chosen.Active, other.Active) = (value, !value);
    }

    private static Element Place(string picture, string name, bool isChosen)
    {
        var icon = new Element("Icon")
        {
            At = Side.Top, Pivot = Side.Center, Size = new(isChosen ? 88 : 78), Offset = new(0, isChosen ? Rise - 66 : -66),
            Components = { new Picture(picture) { Color = isChosen ? Palette.Text : Color.Hex("2C5568") } },
        };
        var place = new Element("Place")
        {
            Margin = 0, Active = !isChosen,
            Children =
            {
                icon,
                new Element("Text")
                {
                    AnchorMin = Side.BottomLeft, AnchorMax = Side.BottomRight, Pivot = Side.Bottom, Size = new(0, 34), Offset = new(0, 14),
                    Components = { new Label(name) { Style = TextStyles.Small with { Weight = isChosen ? Weight.Bold : Weight.Medium }, Color = isChosen ? Palette.Text : Palette.Text2, Align = Side.Center } },
                },
            },
        };
        if (isChosen)
        {
            place.Children.Add([Hexagon(icon.Offset - new Vector2(0, Lip), Palette.YellowLip), Hexagon(icon.Offset, Palette.Yellow)]);
            icon.MoveToFront();
        }

        return place;
    }

    private static Element Hexagon(Vector2 offset, Color color) => new("Hexagon")
    {
        At = Side.Top, Pivot = Side.Center, Size = new(2 * HexagonSide), Offset = offset,
        Components = { new Shape { Form = ShapeForm.Hexagon, Corner = 14, Fill = color } },
    };
}
