namespace Trelvane.Core;

/// <summary>
/// Rotates a directional light with the sun at a location, and calculates sunrise and sunset. Based on the solar
/// calculator of the National Oceanic and Atmospheric Administration.
/// </summary>
/// <remarks>
/// The object faces the sun. For a light that shines from there, its parent must be rotated by 180 degrees about y.
/// </remarks>
public sealed class ARSunPositioner : Component
{
    /// <summary>The angle between the zenith and the sun's centre at sunset, which includes refraction and the sun's radius.</summary>
    private const double HorizonZenith = 90.833;

    private const double MinutesPerDay = 1440;

    /// <summary>In degrees, positive in the north.</summary>
    public float Latitude;

    /// <summary>In degrees, positive in the east.</summary>
    public float Longitude;

    protected override void OnStarted() => RefreshLocalGeoDirection();

    public void SetGeoPosition(float latitude, float longitude)
    {
        (Latitude, Longitude) = (latitude, longitude);
        RefreshLocalGeoDirection();
    }

    public void RefreshLocalGeoDirection()
    {
        GetSunDirection(Latitude, Longitude, out var elevation, out var azimuth);
        SetLightPosition(new Vector3((float)elevation, (float)azimuth, 0));
    }

    public void SetLightPosition(Vector3 euler) => Owner.LocalAngles = euler;

    /// <summary>The sun's current elevation above the horizon and its azimuth clockwise from north, in degrees.</summary>
    public static void GetSunDirection(double lat, double lng, out double sunElevation, out double sunAzimuth)
    {
        var (declination, equationOfTime) = Sun();
        var minutes = Math.Floor(Clock.Now.TimeOfDay.TotalSeconds) / 60;
        var solarTime = (minutes + equationOfTime + 4 * lng - 60 * HoursFromUtc()) % MinutesPerDay;
        var hourAngle = solarTime / 4 + (solarTime < 0 ? 180 : -180);

        var zenith = Acos(Sin(lat) * Sin(declination) + Cos(lat) * Cos(declination) * Cos(hourAngle));
        sunElevation = 90 - zenith;
        sunElevation += Refraction(sunElevation) / 3600;

        var azimuth = Acos((Sin(lat) * Cos(zenith) - Sin(declination)) / (Cos(lat) * Sin(zenith)));
        sunAzimuth = (hourAngle > 0 ? azimuth + 180 : 540 - azimuth) % 360;
    }

    /// <summary>
    /// Today's sunrise and sunset in local time, as fractions of the day. If the sun does not set, they are half a day from
    /// noon; if it does not rise, both are at noon.
    /// </summary>
    public static void GetSunRiseAndSunSetTimes(double lat, double lng, out double sunriseTime, out double sunsetTime)
    {
        var (declination, equationOfTime) = Sun();
        var halfDay = 4 * Acos(Cos(HorizonZenith) / (Cos(lat) * Cos(declination)) - Tan(lat) * Tan(declination));
        var noon = MinutesPerDay / 2 - 4 * lng - equationOfTime + 60 * HoursFromUtc();
        sunriseTime = (noon - halfDay) / MinutesPerDay;
        sunsetTime = (noon + halfDay) / MinutesPerDay;
    }

    /// <summary>The sun's declination in degrees and the equation of time in minutes.</summary>
    private static (double Declination, double EquationOfTime) Sun()
    {
        var julianDay = Clock.UtcNow.ToOADate() + 2415018.5;
        var t = (julianDay - 2451545) / 36525;
        var meanLongitude = 280.46646 + t * (36000.76983 + 0.0003032 * t) % 360;
        var meanAnomaly = 357.52911 + t * (35999.05029 - 0.0001537 * t);
        var eccentricity = 0.016708634 - t * (0.000042037 + 0.0000001267 * t);
        var equationOfCenter = Sin(meanAnomaly) * (1.914602 - t * (0.004817 + 0.000014 * t))
            + Sin(2 * meanAnomaly) * (0.019993 - 0.000101 * t) + Sin(3 * meanAnomaly) * 0.000289;
        var moonNode = 125.04 - 1934.136 * t;
        var apparentLongitude = meanLongitude + equationOfCenter - 0.00569 - 0.00478 * Sin(moonNode);
        var meanObliquity = 23 + (26 + (21.448 - t * (46.815 + t * (0.00059 - 0.001813 * t))) / 60) / 60;
        var obliquity = meanObliquity + 0.00256 * Cos(moonNode);

        var declination = double.RadiansToDegrees(Math.Asin(Sin(obliquity) * Sin(apparentLongitude)));
        var y = Math.Pow(Tan(obliquity / 2), 2);
        var equationOfTime = 4 * double.RadiansToDegrees(
            y * Sin(2 * meanLongitude)
            - 2 * eccentricity * Sin(meanAnomaly)
            + 4 * eccentricity * y * Sin(meanAnomaly) * Cos(2 * meanLongitude)
            - 0.5 * y * y * Sin(4 * meanLongitude)
            - 1.25 * eccentricity * eccentricity * Sin(2 * meanAnomaly));
        return (declination, equationOfTime);
    }

    /// <summary>How much higher the sun appears because of the atmosphere, in arc seconds.</summary>
    private static double Refraction(double elevation)
    {
        var tan = Tan(elevation);
        return elevation switch
        {
            > 85 => 0,
            > 5 => 58.1 / tan - 0.07 / Math.Pow(tan, 3) + 0.000086 / Math.Pow(tan, 5),
            > -0.575 => 1735 + elevation * (-518.2 + elevation * (103.4 + elevation * (-12.79 + 0.711 * elevation))),
            _ => -20.772 / tan,
        };
    }

    /// <summary>The local time's offset, including daylight saving.</summary>
    private static double HoursFromUtc() => Clock.Zone.GetUtcOffset(Clock.UtcNow).TotalHours;

    private static double Sin(double degrees) => Math.Sin(double.DegreesToRadians(degrees));

    private static double Cos(double degrees) => Math.Cos(double.DegreesToRadians(degrees));

    private static double Tan(double degrees) => Math.Tan(double.DegreesToRadians(degrees));

    /// <summary>In degrees. The cosine is out of range when the sun does not cross the horizon, so it is clamped.</summary>
    private static double Acos(double cosine) => double.RadiansToDegrees(Math.Acos(Math.Clamp(cosine, -1, 1)));
}
