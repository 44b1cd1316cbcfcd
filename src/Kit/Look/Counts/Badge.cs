using System.Globalization;

namespace Nimbara.UI.Look;

/// <summary>How many things wait behind its owner, on whose upper right it sits. Zero is not shown.</summary>
public sealed class Badge : Element
{
    private const float Rim = 5;

    private readonly Label number = new() { Style = new TextStyle(Weight.Bold, 30, 50, Tabular: true), Color = Color.White, Align = Side.Center, Fit = LabelFit.Both };

    public Badge(int count = 0) : base("Badge")
    {
        (At, Pivot, IgnoresLayout) = (Side.TopRight, Side.Center, true);
        MinSize = new Vector2(50 + 2 * Rim);
        Offset = new Vector2(-14, -10);
        Components.Add(new Shape { Corner = 100, Fill = Palette.Red, Border = new(Rim, Color.White) });
        Components.Add(new Row { Padding = new(18, Rim), FitWidth = true, FitHeight = true, Align = Side.Center });
        Children.Add(new Element { Components = { number } });
        Count = count;
    }

    public int Count
    {
        set
        {
            number.Text = value.ToString(CultureInfo.InvariantCulture);
            Active = value > 0;
        }
    }
}
