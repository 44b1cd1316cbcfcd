namespace Nimbara.UI.Look;

/// <param name="Icon">Such as "icons/map".</param>
/// <param name="Text">In one word.</param>
/// <param name="Selected">What choosing it does.</param>
public sealed record Tab(string Icon, string Text, Action Selected);

/// <summary>
/// A bar of places to go to. The one where the player is stands out on the agency's hexagon:
/// <c>new TabBar(new("icons/map", "Map", ShowMap), new("icons/merge", "Merge", ShowBoard)) { At = Side.Bottom }</c>.
/// </summary>
public sealed class TabBar : Panel
{
    private const float HexagonSide = 84;
    private const float Lip = 10;

    /// <summary>How far the chosen icon stands above the others.</summary>
    private const float Rise = 28;

    public TabBar(params ReadOnlySpan<Tab> tabs) : base("Tabs")
    {
        Size = new Vector2(1016, 170);
        Surface.Corner = 56;
        var buttons = new TabButton[tabs.Length];
        for (var i = 0; i < tabs.Length; i++)
        {
            var (chosen, other) = (Place(tabs[i], isChosen: true), Place(tabs[i], isChosen: false));
            buttons[i] = new TabButton { SelectedBackground = chosen, DefaultBackground = other, TabSelected = { tabs[i].Selected } };
            Children.Add(new Element(tabs[i].Text) { Grow = 1, Components = { buttons[i], new Button() }, Children = { other, chosen } });
        }

        Components.Add(new Row { Padding = new(20, 0), Stretch = true });
        Components.Add(new TabGroup(buttons));
    }

    private static Element Place(Tab tab, bool isChosen)
    {
        var icon = new Element("Icon")
        {
            At = Side.Top, Pivot = Side.Center, Size = new(isChosen ? 88 : 78), Offset = new(0, isChosen ? Rise - 66 : -66),
            Components = { new Picture(tab.Icon) { Color = isChosen ? Palette.Text : Color.Hex("2C5568") } },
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
                    Components = { new Label(tab.Text) { Style = TextStyles.Small with { Weight = isChosen ? Weight.Bold : Weight.Medium }, Color = isChosen ? Palette.Text : Palette.Text2, Align = Side.Center } },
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
