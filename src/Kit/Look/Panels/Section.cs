namespace Nimbara.UI.Look;

/// <summary>Rows that belong together, on a card under their common title.</summary>
public sealed class Section : Element
{
    public Section(string title, params ReadOnlySpan<Element> rows) : base(title)
    {
        var card = new Card { Components = { new Column { Padding = new(32, 8), Stretch = true, FitHeight = true } } };
        foreach (var row in rows)
        {
            if (card.Children.Count > 0)
                card.Children.Add(new Element("Line") { Size = new(0, 2), Components = { new Shape { Fill = Palette.Mist } } });
            card.Children.Add(row);
        }

        Components.Add(new Column { Spacing = 16, Stretch = true, FitHeight = true });
        Children.Add([new Element("Title") { Components = { new Label(title) { Style = TextStyles.Label, Color = Palette.Text2, Fit = LabelFit.Height } } }, card]);
    }
}
