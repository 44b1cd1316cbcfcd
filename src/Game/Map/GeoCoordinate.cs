using System.Globalization;

namespace Trelvane.Geo;

/// <summary>A place on Earth, in degrees: positive in the north and in the east.</summary>
public readonly record struct GeoCoordinate(double Latitude, double Longitude)
{
    /// <summary>The map ends there, so that it is a square.</summary>
    private const double FarthestNorth = 85.05;

    /// <summary>A place that is not known yet.</summary>
    public static readonly GeoCoordinate Unknown;

    /// <param name="latLng">Latitude and longitude.</param>
    public GeoCoordinate(Vector2 latLng) : this(latLng.X, latLng.Y) { }

    /// <summary>Whether it lies on the map at all. Coordinates from outside may not.</summary>
    public bool IsOnMap => Math.Abs(Latitude) <= FarthestNorth && Math.Abs(Longitude) <= 180;

    /// <summary>As maps write it: longitude first.</summary>
    public string ToMapText() => string.Create(CultureInfo.InvariantCulture, $"{Longitude:F5},{Latitude:F5}");

    public override string ToString() =>
        this == Unknown ? "Unknown" : string.Create(CultureInfo.InvariantCulture, $"{Latitude}, {Longitude}");
}
