namespace Nimbara.Maps.POI;

/// <summary>A small icon with a word or a number.</summary>
internal sealed class Fact : Element
{
    public Fact(string icon, string text) : base("Fact")
    {
        Components.Add(new Row { Spacing = 8, FitWidth = true, FitHeight = true, Align = Side.Left });
        Children.Add(
        [
            new Element("Icon") { Size = new(36), Components = { new Picture(icon) { Color = Palette.Text2 } } },
            new Element("Text") { Components = { new Label(text) { Style = TextStyles.Label, Color = Palette.Text2, Fit = LabelFit.Both } } },
        ]);
    }

    /// <summary>How long a tether item stays out.</summary>
    public static Fact Hours(int hours, bool inCapitals = false)
    {
        var text = hours == 1 ? "1 hour" : $"{hours} hours";
        return new Fact("icons/clock", inCapitals ? text.ToUpperInvariant() : text);
    }

    /// <summary>How often it can still be left somewhere.</summary>
    public static Fact Uses(int uses) => new("icons/repeat", TetherView.UsesText(uses));
}
