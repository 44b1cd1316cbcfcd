namespace Trelvane.Maps.PlayableLocations;

/// <summary>The points of interest of one map cell.</summary>
public sealed class PlayableLocationCell
{
    public string description { get; set; } = "";
    public ulong s2cellid { get; set; }

    /// <summary>Latitude and longitude in degrees.</summary>
    public GeoPair pos { get; set; }

    public PlayableLocationSource source { get; set; }
    public List<PlayableLocation> playableLocations { get; set; } = [];
}

public readonly record struct GeoPair(double x, double y);
