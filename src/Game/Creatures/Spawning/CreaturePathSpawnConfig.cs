using System.Diagnostics.CodeAnalysis;

namespace Nimbara.Creatures;

/// <summary>How many creatures appear where, and how they move.</summary>
public sealed class CreaturePathSpawnConfig : JsonConfigObject
{
    public int S2CreatureSpawnLevel { get; set; } = 14;
    public int S2DistanceToDespawnCreatures { get; set; } = 2;
    public float PathScaleFactor { get; set; } = 1;

    /// <summary>Degrees by which every path is turned.</summary>
    public float PathRotationFactor { get; set; } = 42;
    public int MinCreaturesPerCell { get; set; } = 2;
    public int MaxCreaturesPerCell { get; set; } = 4;

    /// <summary>Seconds between two creatures.</summary>
    public float SpawnRate { get; set; } = 0.1f;
    public float MinDroneAltitude { get; set; } = 25;
    public float SpeedFactor { get; set; } = 0.5f;

    /// <summary>How high the species fly. Others use the defaults of <see cref="CreatureSpawnAltitude"/>.</summary>
    public List<CreatureAltitudeDispersion> CreatureAltitudeDispersion { get; set; } = [];

    public bool TryGetInitialCreatureState(CreatureType creatureType, [NotNullWhen(true)] out CreatureAltitudeDispersion? entry) =>
        (entry = CreatureAltitudeDispersion.Find(altitude => altitude.CreatureType == creatureType)) is not null;
}

public sealed class CreatureAltitudeDispersion
{
    public CreatureType CreatureType { get; set; }

    public CreatureSpawnAltitude CreatureSpawnAltitude { get; set; } = new();
}

/// <summary>The least height above the ground, in each mode of the game.</summary>
public sealed class CreatureSpawnAltitude
{
    public float MapAltitudeOffset { get; set; } = 10;
    public float DroneAltitudeOffset { get; set; } = 25;
    public float ARAltitudeOffset { get; set; }
}
