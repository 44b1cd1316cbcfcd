namespace Nimbara.UI.Dex;

/// <summary>Sorts a list. The next tap reverses the order.</summary>
public sealed class SortButton : Element
{
    private readonly TabButton button;

    /// <param name="text">What it sorts by.</param>
    /// <param name="sort">Called with this button.</param>
    public SortButton(string text, Action<SortButton> sort) : base(text)
    {
        var (up, down) = (Way("icons/sort_up"), Way("icons/sort_down"));
        var (chosen, other) = (Ring(new Border(6, Palette.Yellow)), Ring(new Border(3, Palette.Hairline)));
        button = new TabButton { SelectedBackground = chosen, DefaultBackground = other, SelectedIcon = up, DefaultIcon = down };
        button.TabSelected.Add(() =>
        {
            IsAscending = !IsAscending;
            button.SetButtonImages(true);
            button.SetIconImage(IsAscending);
            sort(this);
        });
        Size = new Vector2(220, 84);
        Components.Add(new Shape { Corner = 28, Fill = Color.White, TakesTouches = true });
        Components.Add(button);
        Components.Add(new Row { Spacing = 10, Align = Side.Center });
        Children.Add([other, chosen, new Element("Text") { Components = { new Label(text) { Style = TextStyles.Label, Color = Palette.Text, Fit = LabelFit.Both } } }, up, down]);
        Forget();
    }

    public bool IsAscending { get; private set; }

    /// <summary>The list is no longer sorted by this. The next tap sorts in ascending order.</summary>
    public void Forget()
    {
        IsAscending = false;
        button.SetButtonImages(false);
        button.SetIconImage(true);
    }

    private static Element Way(string icon) => new("Way") { Size = new(40), Components = { new Picture(icon) { Color = Palette.Text } } };

    private static Element Ring(Border border) => new("Ring") { IgnoresLayout = true, Margin = 0, Components = { new Shape { Corner = 28, Fill = null, Border = border } } };
}
