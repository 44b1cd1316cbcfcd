namespace Trelvane.Maps.PlayableLocations;

public enum PlayableLocationCategory
{
    Unknown = 0,
    Outdoor = 1,
    Shops = 2,
}
