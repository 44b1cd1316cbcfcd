using System.Globalization;

namespace Nimbara.Rewards;

/// <summary>Something that the game gives. What number and text mean depends on the type.</summary>
public sealed class Reward
{
    public Reward() { }

    public Reward(RewardType rewardType, int rewardValueInt, string? rewardValueString = null)
    {
        RewardType = rewardType;
        RewardValueInt = rewardValueInt;
        RewardValueString = rewardValueString;
    }

    public RewardType RewardType { get; set; }

    /// <summary>The amount of a currency, or the level of a merge item named by its tree.</summary>
    public int RewardValueInt { get; set; }

    /// <summary>A merge item or tree, an upgrade, a creature, a trait, a mission or a tether item.</summary>
    public string? RewardValueString { get; set; }

    /// <summary>Whether a pop-up shows it. Set for rewards of ads.</summary>
    public bool RewardDisplayPopup { get; set; }

    public bool IsCurrency => TryGetCurrencyType(out _);

    /// <summary>False for upgrades, which have no picture, and for rewards with an introduction of their own.</summary>
    public bool IsShown => RewardType is not (RewardType.UPGRADE or RewardType.CREATURE or RewardType.COMPANION_MISSION);

    /// <summary>Currencies share their names, not their numbers, with the types.</summary>
    public bool TryGetCurrencyType(out CurrencyType currencyType)
    {
        (var isCurrency, currencyType) = RewardType switch
        {
            RewardType.COMMON => (true, CurrencyType.COMMON),
            RewardType.PREMIUM => (true, CurrencyType.PREMIUM),
            RewardType.ENERGY => (true, CurrencyType.ENERGY),
            RewardType.XP => (true, CurrencyType.XP),
            RewardType.ALTERNATE => (true, CurrencyType.ALTERNATE),
            _ => (false, default),
        };
        return isCurrency;
    }

    public bool TryGetCurrencyAmount(out CurrencyAmount amount)
    {
        var isCurrency = TryGetCurrencyType(out var type);
        amount = isCurrency ? new CurrencyAmount(type, RewardValueInt) : default;
        return isCurrency;
    }

    public bool TryGetCreatureType(out CreatureType creature) => Enum.TryParse(RewardValueString, ignoreCase: true, out creature);

    public override string ToString() => string.Create(CultureInfo.InvariantCulture,
        $"RewardType: [{RewardType}], int: [{RewardValueInt}], string: [{RewardValueString}]");
}
