namespace Nimbara.Creatures;

/// <summary>Who flies where. The order counts: the sky over a cell of the map is chosen by number.</summary>
public sealed class FlightPlan
{
    public List<CreatureAIModel> MovementModels { get; init; } = [];

    /// <summary>For a creature that comes to the player, whatever its species.</summary>
    public CreatureAIModel PostRevealCreatureModel { get; init; } = new();

    /// <exception cref="DefinitionException">A file is missing, or something in it is wrong.</exception>
    public static FlightPlan Load()
    {
        var paths = Definitions.Read<PathCatalogue>("creatures/paths").Paths;
        return Definitions.Read<FlightPlan>("creatures/flights", DefinitionReference.To(paths, path => path.PathID));
    }

    private sealed class PathCatalogue
    {
        public List<FlightPathModel> Paths { get; init; } = [];
    }
}
