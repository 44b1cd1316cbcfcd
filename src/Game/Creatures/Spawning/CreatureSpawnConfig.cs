namespace Nimbara.Creatures;

/// <summary>How creatures appear: <c>content/creatures/spawning.json</c>, and published values.</summary>
public sealed class CreatureSpawnConfig
{
    public CreaturePathSpawnConfig CreaturePathSpawnConfig { get; set; } = new();

    public InitialCreatureStateCollection? InitialCreatureState { get; set; }
}
