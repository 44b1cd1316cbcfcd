using Drennic.Currency;

namespace Nimbara.UI;

/// <summary>A picture with an amount, such as one reward among others.</summary>
public sealed class CurrencyAmountView : Component
{
    public required Label CurrencyValue { get; init; }

    public required Picture CurrencyImage { get; init; }

    public CurrencyType CurrencyType { get; set; }

    public Rewards.RewardType RewardType { get; set; }

    /// <summary>Without a picture only the amount is shown.</summary>
    public void Set(Sprite? rewardSprite, string amountValue)
    {
        CurrencyImage.Sprite = rewardSprite;
        CurrencyImage.Owner.Active = rewardSprite is not null;
        CurrencyValue.Text = amountValue;
    }

    public void SetColor(Color color) => CurrencyValue.Color = color;
}
