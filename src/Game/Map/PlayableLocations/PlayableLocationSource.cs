namespace Trelvane.Maps.PlayableLocations;

/// <summary>Where the points of a cell came from.</summary>
public enum PlayableLocationSource
{
    Unknown = 0,
    MapService = 1,
    PlacesService = 2,
}
