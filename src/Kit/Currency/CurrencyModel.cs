using System.Text.Json.Serialization;

namespace Drennic.Currency;

/// <summary>One of the six currencies: its names, pictures, first balance and regeneration.</summary>
public sealed class CurrencyModel : Model, IEquatable<CurrencyModel>
{
    public CurrencyType currencyType { get; init; }

    public string displayName { get; init; } = "";

    public string displayNamePlural { get; init; } = "";

    public string currencySprite { get; init; } = "";

    public bool hasDifferentRewardSprite { get; init; }

    public string rewardSprite { get; init; } = "";

    /// <summary>The balance of a new game.</summary>
    public float defaultAmount { get; init; }

    /// <summary>The display shows the progress of the level rather than the number.</summary>
    public bool useSlider { get; init; }

    /// <summary>Milliseconds of one cycle; 0 or less does not regenerate.</summary>
    public int regenerationRate { get; init; }

    public float regenerationAmount { get; init; } = 1;

    /// <summary>The balance up to which regeneration fills.</summary>
    public float regenerationCapacity { get; init; }

    /// <summary>The picture of a reward in this currency.</summary>
    [JsonIgnore]
    public string RewardSprite => hasDifferentRewardSprite ? rewardSprite : currencySprite;

    public bool IsRegenerating => regenerationRate > 0;

    public bool IsCommon => currencyType == CurrencyType.COMMON;

    public bool IsPremium => currencyType == CurrencyType.PREMIUM;

    public bool IsEnergy => currencyType == CurrencyType.ENERGY;

    public bool IsXP => currencyType == CurrencyType.XP;

    public bool Equals(CurrencyModel? other) => other is not null && displayName == other.displayName;

    public override bool Equals(object? other) => Equals(other as CurrencyModel);

    public override int GetHashCode() => displayName.GetHashCode(StringComparison.Ordinal);
}
