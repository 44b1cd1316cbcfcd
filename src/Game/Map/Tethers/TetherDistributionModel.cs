namespace Nimbara.Maps.POI;

/// <summary>What a place asks for, and what it is called.</summary>
public sealed record TetherDistribution(TetherType tetherType, string locationTitle);

/// <summary>The kinds of places, and how common each is.</summary>
public sealed class TetherDistributionModel
{
    public WeightedList<TetherDistribution> tetherDistributions { get; init; } = new();

    public TetherDistribution? RandomDistribution => tetherDistributions.GetRandom();

    public TetherDistribution? GetDistributionByType(TetherType type) =>
        tetherDistributions.GetList().Find(distribution => distribution.tetherType == type);
}
