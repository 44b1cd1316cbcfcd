namespace Nimbara.UI.Look;

/// <summary>How much the player has of a currency, and when there will be more.</summary>
public sealed class CurrencyCell : Element
{
    public CurrencyCell(CurrencyType currency) : base(currency.ToString())
    {
        Size = new Vector2(248, 76);
        Children.Add(
        [
            new Element("Ground") { Margin = new(14, 0, 0, 0), Components = { new Shape { Corner = 38, Fill = Palette.Ink.At(0.86f) } } },
            Picture,
            // Energy shares its room with the timer.
            new Element("Amount") { Margin = new(88, 0, currency == CurrencyType.ENERGY ? 98 : 20, 0), Components = { Amount } },
            new Element("Timer") { Margin = new(88, 0, 24, 0), Components = { Timer } },
        ]);
        Picture.Components.Add(new Picture(CurrencyLook.PictureOf(currency)));
    }

    public Label Amount { get; } = new()
    {
        Style = new TextStyle(Weight.SemiBold, 37, 46, Tabular: true), Color = Color.White, Align = Side.Left, Fit = LabelFit.Shrink, Wraps = false,
    };

    public Label Timer { get; } = new() { Style = TextStyles.Small with { Tabular = true }, Color = Color.Hex("CBEB8F"), Align = Side.Right };

    /// <summary>Where gains fly to.</summary>
    public Element Picture { get; } = new("Picture") { At = Side.Left, Pivot = Side.Center, Size = new(86, 86), Offset = new(36, 0) };
}
