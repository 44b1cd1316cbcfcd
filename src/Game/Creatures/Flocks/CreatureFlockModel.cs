namespace Nimbara.Creatures;

/// <summary>How a swarm keeps together. Distances are in units of the world, except for <see cref="SpawnRadius"/>.</summary>
public sealed class CreatureFlockModel
{
    public int SpawnCount { get; init; } = 9;

    /// <summary>How far from the middle its members start, in the swarm's own units.</summary>
    public float SpawnRadius { get; init; } = 5;

    public float MinSpawnScale { get; init; } = 0.8f;

    public float MaxSpawnScale { get; init; } = 1;

    public float MinSpeed { get; init; }

    public float MaxSpeed { get; init; }

    /// <summary>How hard two members push each other away when they touch.</summary>
    public float Force { get; init; } = 5;

    /// <summary>How much the push makes them spin.</summary>
    public float Torque { get; init; } = 1;

    /// <summary>How much of the spin is lost when they part.</summary>
    public float Damping { get; init; } = 10;

    /// <summary>How strongly they turn upright.</summary>
    public float Stabalize { get; init; } = 100;

    /// <summary>Members that are closer than this move apart.</summary>
    public float SeparationDistance { get; init; } = 1;

    public float SeparationWeight { get; init; } = 1;

    /// <summary>The top speed of the target that the swarm follows.</summary>
    public float TargetMaxSpeed { get; init; } = 2;

    /// <summary>How far from the middle of the swarm the target goes.</summary>
    public float TargetMaxDistance { get; init; } = 5;

    /// <summary>The chance that the target changes direction, in percent for each frame.</summary>
    public float TargetPercDirChange { get; init; } = 1;
}
