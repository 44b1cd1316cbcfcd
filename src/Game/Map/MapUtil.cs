namespace Trelvane.Maps;

public static class MapUtil
{
    /// <summary>The Earth's radius, in metres.</summary>
    private const double Radius = 6378.137 * 1000;

    /// <summary>Along the ground, in whole metres, rounded down.</summary>
    public static int MeasureDistance(GeoCoordinate loc1, GeoCoordinate loc2)
    {
        var (latitude1, latitude2) = (ToRadians(loc1.Latitude), ToRadians(loc2.Latitude));
        var a = HalfSineSquared(latitude2 - latitude1)
            + HalfSineSquared(ToRadians(loc2.Longitude) - ToRadians(loc1.Longitude)) * Math.Cos(latitude1) * Math.Cos(latitude2);
        // Rounding errors can make this slightly larger than 1 for opposite points of the Earth.
        return (int)(2 * Math.Atan2(Math.Sqrt(a), Math.Sqrt(Math.Max(0, 1 - a))) * Radius);
    }

    private static double ToRadians(double degrees) => degrees * Math.PI / 180;

    private static double HalfSineSquared(double angle) => Math.Sin(angle / 2) * Math.Sin(angle / 2);
}
