using System.Globalization;
using Drennic.Currency;
using Nimbara.UI.Look;

namespace Nimbara.UI;

/// <summary>A picture with an amount, as rewards and prices are shown.</summary>
public sealed class CurrencyAmountView : Component
{
    private const string ZERO_VALUE_DISPLAY = "FREE";

    public required Label CurrencyValue { get; init; }

    public required Picture CurrencyImage { get; init; }

    /// <param name="rewardSprite">Without one, no picture is shown.</param>
    /// <param name="amountValue">The text beside it.</param>
    public void Set(Sprite? rewardSprite, string amountValue)
    {
        CurrencyImage.Sprite = rewardSprite;
        CurrencyImage.Owner.Active = rewardSprite is not null;
        CurrencyValue.Text = amountValue;
    }

    /// <summary>Shows an amount of a currency; nothing costs nothing.</summary>
    public void Set(CurrencyAmount currencyAmount)
    {
        CurrencyImage.Owner.Active = currencyAmount.Value > 0;
        CurrencyImage.Key = CurrencyLook.PictureOf(currencyAmount.Type);
        CurrencyValue.Text = currencyAmount.Value > 0 ? currencyAmount.Value.ToString("#,0", CultureInfo.InvariantCulture) : ZERO_VALUE_DISPLAY;
    }

    public void SetColor(Color color) => CurrencyValue.Color = color;
}
