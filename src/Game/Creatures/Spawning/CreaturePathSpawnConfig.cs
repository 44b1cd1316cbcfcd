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

    /// <summary>Seconds after each creature.</summary>
    public float SpawnRate { get; set; } = 0.1f;
    public float MinDroneAltitude { get; set; } = 25;
    public float SpeedFactor { get; set; } = 0.5f;
}
