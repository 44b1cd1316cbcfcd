using System.Globalization;

namespace Nimbara.UI;

/// <summary>A picture with an amount, as rewards and prices are shown.</summary>
public sealed class CurrencyAmountView : Component
{
    public const string ZERO_VALUE_DISPLAY = "FREE";

    public const string WATCH_AD = "WATCH AD";

    public required Label CurrencyValue { get; init; }

    public required Picture CurrencyImage { get; init; }

    /// <summary>The frame around the picture.</summary>
    public Graphic? ItemFrameImage { get; init; }

    /// <summary>Behind the picture.</summary>
    public Graphic? BackgroundImage { get; init; }

    /// <summary>Covers the picture in white when it is opened.</summary>
    public Graphic? MaskedWhite { get; init; }

    /// <summary>They show the same as <see cref="CurrencyImage"/>.</summary>
    public IReadOnlyList<Picture> AdditionalImagesToSetWithItemSprite { get; init; } = [];

    public CurrencyType CurrencyType { get; set; }

    public RewardType RewardType { get; set; }

    /// <param name="rewardSprite">Without one, no picture is shown.</param>
    /// <param name="amountValue">The text beside it.</param>
    public void Set(Sprite? rewardSprite, string amountValue)
    {
        foreach (var picture in (Picture[])[CurrencyImage, .. AdditionalImagesToSetWithItemSprite])
            picture.Sprite = rewardSprite;
        ShowCurrencyImage(rewardSprite is not null);
        UpdateValue(amountValue);
    }

    /// <summary>Shows an amount of a currency, or that something is free.</summary>
    public void Set(CurrencyAmount currencyAmount, bool showImage = true)
    {
        CurrencyType = currencyAmount.Type;
        ShowCurrencyImage(showImage && currencyAmount.Value > 0);
        CurrencyImage.Key = CurrencyLook.PictureOf(currencyAmount.Type);
        UpdateValue(currencyAmount.Value > 0 ? currencyAmount.Value.ToString("#,0", CultureInfo.InvariantCulture) : ZERO_VALUE_DISPLAY);
    }

    public void UpdateValue(string text) => CurrencyValue.Text = text;

    public void SetFree() => UpdateValue(ZERO_VALUE_DISPLAY);

    public void ShowCurrencyImage(bool show) => CurrencyImage.Owner.Active = show;

    /// <summary>Tints the frame and the text.</summary>
    public void SetColor(Color color)
    {
        CurrencyValue.Color = color;
        ItemFrameImage?.Color = color;
    }
}
