using System.Globalization;

namespace Nimbara.Shop;

/// <summary>One of the things in a bundle, and how many there are.</summary>
public sealed class BundleReward : Element
{
    public const float Length = 120;

    public BundleReward(string picture, int amount) : base("Reward")
    {
        Size = new Vector2(Length);
        Components.Add(new Shape { Corner = 26, Fill = Color.White.At(0.16f) });
        Children.Add(
        [
            new Element("Picture") { Margin = new(12, 6, 12, 18), Components = { new Picture(picture) } },
            new Element("Amount")
            {
                At = Side.BottomRight, Offset = new(-4, 4), MinSize = new(46, 40),
                Components = { new Shape { Corner = 20, Fill = Palette.Foam }, new Row { Padding = new(12, 1), FitWidth = true, FitHeight = true, Align = Side.Center } },
                Children =
                {
                    new Words(amount.ToString(CultureInfo.InvariantCulture), TextStyles.Label with { Weight = Weight.Bold, Size = 28 }, Palette.Text, LabelFit.Both),
                },
            },
        ]);
    }
}
