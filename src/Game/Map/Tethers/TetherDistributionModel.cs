namespace Nimbara.Maps.POI;

/// <summary>What a place asks for, and what it is called.</summary>
public sealed record TetherDistribution(TetherType tetherType, string locationTitle);

/// <summary>The kinds of places, and how common each is.</summary>
public sealed class TetherDistributionModel
{
    public WeightedList<TetherDistribution> tetherDistributions { get; init; } = new();

    public TetherDistribution? RandomDistribution => tetherDistributions.GetRandom();

    /// <exception cref="DefinitionException">The file is missing, or something in it is wrong.</exception>
    public static TetherDistributionModel Load() => Definitions.Read<TetherDistributionModel>("map/tether-places");

    /// <summary>Always the same for the same place, because only its kind is saved, and not what it is called.</summary>
    public TetherDistribution? GetDistributionByType(TetherType type, PlayableLocation place)
    {
        var fitting = tetherDistributions.GetList().FindAll(distribution => distribution.tetherType == type);
        return fitting.Count == 0 ? null : fitting[(int)(Math.Abs(place.lat + place.lng) * 1e6 % fitting.Count)];
    }
}
