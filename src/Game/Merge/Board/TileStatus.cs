namespace Drennic.Merge;

public enum TileStatus
{
    /// <summary>Open.</summary>
    DEFAULT = 0,

    /// <summary>Its item is seen and stays; an equal one can be merged onto it.</summary>
    LOCKED = 1,

    /// <summary>Its item is covered; nothing can be done with it.</summary>
    HIDDEN = 2,
}
