namespace Nimbara.Creatures;

/// <summary>How a swarm keeps together. Distances are those of the world, but for <see cref="SpawnRadius"/>.</summary>
public sealed class CreatureFlockModel
{
    public int SpawnCount { get; init; } = 9;

    /// <summary>From the middle of the swarm to where its members begin, in the swarm's own measure.</summary>
    public float SpawnRadius { get; init; } = 5;

    public float MinSpawnScale { get; init; } = 0.8f;

    public float MaxSpawnScale { get; init; } = 1;

    public float MinSpeed { get; init; }

    public float MaxSpeed { get; init; }

    /// <summary>With which two that touch push each other away.</summary>
    public float Force { get; init; } = 5;

    /// <summary>How much that spins them,</summary>
    public float Torque { get; init; } = 1;

    /// <summary>and how much of it ends when they part.</summary>
    public float Damping { get; init; } = 10;

    /// <summary>How strongly they turn upright.</summary>
    public float Stabalize { get; init; } = 100;

    /// <summary>Members that are nearer to each other make room.</summary>
    public float SeparationDistance { get; init; } = 1;

    public float SeparationWeight { get; init; } = 1;

    /// <summary>What the swarm follows is no faster,</summary>
    public float TargetMaxSpeed { get; init; } = 2;

    /// <summary>and goes no farther from its middle.</summary>
    public float TargetMaxDistance { get; init; } = 5;

    /// <summary>How often that thinks of another place, in percent of the frames.</summary>
    public float TargetPercDirChange { get; init; } = 1;
}
