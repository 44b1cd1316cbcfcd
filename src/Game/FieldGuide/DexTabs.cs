namespace Nimbara.UI.Dex;

/// <summary>Creatures or photos.</summary>
public sealed class DexTabs : Element
{
    private readonly TabButton[] tabs;

    /// <param name="chosen">Gets the number of the tab.</param>
    /// <param name="names">The names of the tabs.</param>
    public DexTabs(Action<int> chosen, params string[] names) : base("Tabs")
    {
        (Along, Size, Offset) = (Side.Top, new Vector2(-64, 108), new Vector2(0, -176));
        Components.Add(new Shape { Corner = 36, Fill = Palette.Mist });
        Components.Add(new Row { Padding = 10, Spacing = 10, Stretch = true });
        tabs = [.. names.Select((name, index) => Make(name, () => chosen(index)))];
    }

    public void Choose(int chosen)
    {
        foreach (var (index, tab) in tabs.Index())
            tab.SetButtonImages(index == chosen);
    }

    private TabButton Make(string name, Action selected)
    {
        var (on, off) = (Face(name, isChosen: true), Face(name, isChosen: false));
        var tab = new TabButton { SelectedBackground = on, DefaultBackground = off, TabSelected = { selected } };
        Children.Add(new Element(name) { Grow = 1, Components = { new Shape { Fill = Color.White.At(0), TakesTouches = true }, tab }, Children = { off, on } });
        return tab;
    }

    private static Element Face(string name, bool isChosen) => new(isChosen ? "Chosen" : "Other")
    {
        Margin = 0, Active = !isChosen,
        Components = { new Shape { Corner = 28, Fill = Color.White.At(isChosen ? 1 : 0), Shadow = isChosen ? new(new(0, -5), 8, Palette.Shade.At(0.2f)) : default } },
        Children =
        {
            new Element
            {
                Margin = 0,
                Components =
                {
                    new Label(name) { Style = TextStyles.Button with { Weight = isChosen ? Weight.Bold : Weight.Medium }, Color = isChosen ? Palette.Text : Palette.Text2, Align = Side.Center },
                },
            },
        },
    };
}
