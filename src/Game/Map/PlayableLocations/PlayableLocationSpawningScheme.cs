namespace Trelvane.Maps.PlayableLocations;

/// <summary>How the points of interest on the map are chosen.</summary>
public enum PlayableLocationSpawningScheme
{
    /// <summary>None.</summary>
    Unknown = 0,

    /// <summary>One in each direction, neither near nor far.</summary>
    Donut = 1,

    /// <summary>The first ones of each cell around the player.</summary>
    S2Cell = 2,
}
