namespace Trelvane.Maps.PlayableLocations;

/// <summary>A point of interest: a real place that the map shows. Its coordinates are its identity.</summary>
public sealed class PlayableLocation
{
    public string name { get; set; } = "";
    public double lat { get; set; }
    public double lng { get; set; }

    /// <summary>The S2 cell that holds it; 0 for a temporary one.</summary>
    public ulong s2id { get; set; }

    public PlayableLocationCategory type { get; set; }
    public string subtype { get; set; } = "";

    public bool IsSameCoord(PlayableLocation other) => IsSameCoord(other.lat, other.lng);

    public bool IsSameCoord(double otherLat, double otherLng) => lat == otherLat && lng == otherLng;
}
