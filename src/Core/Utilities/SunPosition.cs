namespace Trelvane.Util;

/// <summary>Calculates the sun's position to within about a degree.</summary>
public static class SunPosition
{
    private const double SiderealHoursPerHour = 366.2422 / 365.2422;

    /// <returns>In radians: the azimuth clockwise from north, and the altitude above the horizon.</returns>
    public static (double Azimuth, double Altitude) GetSunPosition(DateTime time, double latitude, double longitude)
    {
        time = time.ToUniversalTime();
        var (year, month, day, hours) = (time.Year, time.Month, time.Day, time.TimeOfDay.TotalHours);
        var daysSince2000 = day + 367 * year + 275 * month / 9 - (int)(1.75 * (year + (month + 9) / 12)) - 730531.5;
        var centuriesAtMidnight = daysSince2000 / 36525;
        var centuries = (daysSince2000 + hours / 24) / 36525;

        var meanLongitude = CorrectAngle(double.DegreesToRadians(280.466 + 36000.77 * centuries));
        var meanAnomaly = CorrectAngle(double.DegreesToRadians(357.529 + 35999.05 * centuries));
        var equationOfCenter = (1.915 - 0.005 * centuries) * Math.Sin(meanAnomaly) + 0.02 * Math.Sin(2 * meanAnomaly);
        var eclipticLongitude = CorrectAngle(meanLongitude + double.DegreesToRadians(equationOfCenter));
        var obliquity = double.DegreesToRadians(23.439 - 0.013 * centuries);

        var rightAscension = Math.Atan2(Math.Cos(obliquity) * Math.Sin(eclipticLongitude), Math.Cos(eclipticLongitude));
        var declination = Math.Asin(Math.Sin(rightAscension) * Math.Sin(obliquity));

        var siderealTime = CorrectAngle(double.DegreesToRadians(
            15 * (6.6974 + 2400.0513 * centuriesAtMidnight + SiderealHoursPerHour * hours) + longitude));
        var hourAngle = siderealTime - rightAscension;
        if (hourAngle > Math.PI)
            hourAngle -= 2 * Math.PI;

        var phi = double.DegreesToRadians(latitude);
        var altitude = Math.Asin(Math.Sin(phi) * Math.Sin(declination)
            + Math.Cos(phi) * Math.Cos(declination) * Math.Cos(hourAngle));
        var east = -Math.Sin(hourAngle);
        var north = Math.Tan(declination) * Math.Cos(phi) - Math.Sin(phi) * Math.Cos(hourAngle);
        var azimuth = Math.Atan(east / north);
        if (north < 0)
            azimuth += Math.PI;
        else if (east < 0)
            azimuth += 2 * Math.PI;
        return (azimuth, altitude);
    }

    /// <summary>Normalizes an angle to a full turn.</summary>
    public static double CorrectAngle(double angleInRadians) => angleInRadians switch
    {
        < 0 => 2 * Math.PI - Math.Abs(angleInRadians) % (2 * Math.PI),
        > 2 * Math.PI => angleInRadians % (2 * Math.PI),
        _ => angleInRadians,
    };
}
