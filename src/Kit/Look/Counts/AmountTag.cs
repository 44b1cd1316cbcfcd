using System.Globalization;

namespace Nimbara.UI.Look;

/// <summary>How many there are of what it sits on.</summary>
public sealed class AmountTag : Element
{
    public AmountTag(int amount) : base("Amount")
    {
        (At, Pivot) = (Side.Bottom, Side.Center);
        Components.Add(new Shape { Corner = 40, Fill = Palette.Ink });
        Components.Add(new Row { Padding = new(22, 4), FitWidth = true, FitHeight = true });
        Children.Add(new Element { Components = { new Label(string.Create(CultureInfo.InvariantCulture, $"x{amount:#,0}")) { Style = TextStyles.Item with { Size = 34, Line = 42 }, Color = Color.White, Fit = LabelFit.Both } } });
    }
}
