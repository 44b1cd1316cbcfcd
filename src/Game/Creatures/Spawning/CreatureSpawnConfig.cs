namespace Nimbara.Creatures;

/// <summary>How creatures appear: <c>content/creatures/spawning.json</c>, and published values.</summary>
public sealed class CreatureSpawnConfig
{
    public CreaturePathSpawnConfig CreaturePathSpawnConfig { get; set; } = new();

    public InitialCreatureStateCollection? InitialCreatureState { get; set; }

    /// <exception cref="DefinitionException">The file is missing, or something in it is wrong.</exception>
    public static CreatureSpawnConfig Load() => Definitions.Read<CreatureSpawnConfig>("creatures/spawning");
}
