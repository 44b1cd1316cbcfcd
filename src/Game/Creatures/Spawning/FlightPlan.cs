namespace Nimbara.Creatures;

/// <summary>Which species fly on which paths. The order matters, because the draw of the day picks them by number.</summary>
public sealed class FlightPlan
{
    public List<CreatureAIModel> MovementModels { get; init; } = [];

    /// <summary>For creatures that come to the player, of any species.</summary>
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
