namespace Drennic.Merge;

public enum GeneratorType
{
    /// <summary>Gives an item for energy at each tap; its stock refills.</summary>
    Producer = 0,

    /// <summary>Unlocks over time, then gives its items and is gone.</summary>
    Chest = 1,

    /// <summary>Gives its items at once and is gone.</summary>
    Box = 2,

    /// <summary>A box that asks energy for each item.</summary>
    TemporaryGenerator = 3,

    /// <summary>Spawns by itself, needs no energy; its stock refills.</summary>
    AutoProducer = 4,
}
