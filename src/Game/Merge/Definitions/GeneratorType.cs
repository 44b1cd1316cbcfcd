namespace Drennic.Merge;

public enum GeneratorType
{
    /// <summary>Gives an item for energy at each tap; its stock refills.</summary>
    Producer = 0,

    /// <summary>Unlocks over time, gives its items, then disappears.</summary>
    Chest = 1,

    /// <summary>Gives its items without unlocking, then disappears.</summary>
    Box = 2,

    /// <summary>A box that asks energy for each item.</summary>
    TemporaryGenerator = 3,

    /// <summary>Produces items automatically and without energy. Its stock refills.</summary>
    AutoProducer = 4,
}
