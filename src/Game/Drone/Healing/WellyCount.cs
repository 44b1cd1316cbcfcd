using System.Globalization;

namespace Nimbara.CreatureWellness;

/// <summary>The number of wellies that the player has.</summary>
public sealed class WellyCount : Element
{
    private readonly Label count = new() { Style = TextStyles.Panel with { Tabular = true }, Fit = LabelFit.Both };

    /// <param name="isOnLight">Whether the background is light.</param>
    public WellyCount(bool isOnLight = false) : base("Wellies")
    {
        count.Color = isOnLight ? Palette.Text : Color.White;
        Components.Add(new Row { Spacing = 10, Align = Side.Left, FitWidth = true, FitHeight = true });
        Children.Add([Picture, new Element("Count") { Components = { count } }]);
    }

    /// <summary>The place that wellies fly from.</summary>
    public Element Picture { get; } = new("Picture") { Size = new(72), Components = { new Picture(CurrencyLook.PictureOf(CurrencyType.WELLNESS)) } };

    /// <summary>Takes the number from the wallet.</summary>
    public void Refresh() => count.Text = ((int)CurrencyManager.BalanceOf(CurrencyType.WELLNESS)).ToString(CultureInfo.InvariantCulture);
}
