namespace Nimbara.UI.Look;

/// <summary>One place of a <see cref="TabBar"/>.</summary>
public sealed class Tab : Element
{
    private const float HexagonSide = 84;
    private const float Lip = 10;

    /// <summary>How far below the top the middle of an icon is.</summary>
    private const float Depth = 66;

    /// <summary>How far the chosen icon stands above the others.</summary>
    private const float Rise = 28;

    private readonly Element chosen;
    private readonly Element other;
    private readonly Element icon;

    /// <param name="picture">Such as "icons/map".</param>
    /// <param name="name">In one word.</param>
    public Tab(string picture, string name) : base(name)
    {
        (chosen, other, icon, Grow) = (Place(name, isChosen: true), Place(name, isChosen: false), Icon(picture, 78, Color.Hex("2C5568")), 1);
        var hexagon = Hexagon(Depth - Rise, Palette.Yellow);
        hexagon.Children.Add(Icon(picture, 88, Palette.Text));
        chosen.Children.Add([Hexagon(Depth - Rise + Lip, Palette.YellowLip), hexagon]);
        Components.Add(Button);
        Components.Add(Group);
        Sign.Children.Add([icon, Badge]);
        Children.Add([other, chosen, Sign]);
        Button.Clicked.Add(static () => AudioManager.Play("tab"));
        Button.StateChanged += state => Group.Opacity = state == ControlState.Off ? 0.35f : 1;
    }

    public Button Button { get; } = new();

    public Group Group { get; } = new();

    public ActionList Clicked => Button.Clicked;

    /// <summary>The icon and its badge.</summary>
    public Element Sign { get; } = new("Sign") { At = Side.Top, Pivot = Side.Center, Size = new(100), Offset = new(0, -Depth) };

    public Badge Badge { get; } = new() { Offset = new(-14, 6) };

    /// <summary>The player is there.</summary>
    public bool IsChosen
    {
        set => (chosen.Active, other.Active, icon.Active) = (value, !value, !value);
    }

    private static Element Place(string name, bool isChosen) => new("Place")
    {
        Margin = 0, Active = !isChosen,
        Children =
        {
            new Element("Text")
            {
                AnchorMin = Side.BottomLeft, AnchorMax = Side.BottomRight, Pivot = Side.Bottom, Size = new(0, 34), Offset = new(0, 14),
                Components = { new Label(name) { Style = TextStyles.Small with { Weight = isChosen ? Weight.Bold : Weight.Medium }, Color = isChosen ? Palette.Text : Palette.Text2, Align = Side.Center } },
            },
        },
    };

    private static Element Icon(string picture, float size, Color color) => new("Icon") { Size = new(size), Components = { new Picture(picture) { Color = color } } };

    private static Element Hexagon(float depth, Color color) => new("Hexagon")
    {
        At = Side.Top, Pivot = Side.Center, Size = new(2 * HexagonSide), Offset = new(0, -depth),
        Components = { new Shape { Form = ShapeForm.Hexagon, Corner = 14, Fill = color } },
    };
}
