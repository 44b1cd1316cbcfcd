namespace Nimbara.Game.Tests.Core;

public sealed class SunTests : IDisposable
{
    private const float Latitude = 49.28579f;
    private const float Longitude = -123.01546f;

    private readonly HeadlessPlayer player = new(new HeadlessOptions
    {
        Start = new DateTimeOffset(2024, 6, 21, 19, 0, 0, TimeSpan.Zero),
        Zone = TimeZoneInfo.CreateCustomTimeZone("Pacific", TimeSpan.FromHours(-7), null, null),
    });

    public void Dispose() => player.Dispose();

    [Fact]
    public void ALightBelowATurnedParentShinesFromTheSun()
    {
        var sun = new ARSunPositioner();
        var light = new SceneObject("light") { Components = { sun } };
        Scenes.Spawn(new SceneObject("sky") { LocalAngles = new Vector3(0, 180, 0), Children = { light } });

        sun.SetGeoPosition(Latitude, Longitude);

        ARSunPositioner.GetSunDirection(Latitude, Longitude, out var elevation, out var azimuth);
        Assert.Equal(60.35, elevation, 0.01);
        Assert.Equal(143.94, azimuth, 0.01);
        Assert.True(Vector3.Distance(light.Forward, new Vector3(-0.291f, -0.869f, 0.400f)) < 0.002f, $"{light.Forward}");
    }

    [Theory]
    [InlineData(Latitude, Longitude, 0.21289, 0.88995)]
    [InlineData(69.65, 18.95, -0.342, 0.658)] // The sun does not set: half a day on both sides of noon.
    public void TellsTheDayByTheLocalClock(double latitude, double longitude, double sunrise, double sunset)
    {
        ARSunPositioner.GetSunRiseAndSunSetTimes(latitude, longitude, out var rises, out var sets);

        Assert.Equal(sunrise, rises, 0.001);
        Assert.Equal(sunset, sets, 0.001);
    }

    [Fact]
    public void TheShortCalculationAgreesToAboutADegree()
    {
        var (azimuth, altitude) = SunPosition.GetSunPosition(Clock.UtcNow, Latitude, Longitude);

        Assert.Equal(143.94, double.RadiansToDegrees(azimuth), 1.5);
        Assert.Equal(60.35, double.RadiansToDegrees(altitude), 1.0);
        Assert.Equal(2 * Math.PI, SunPosition.CorrectAngle(-2 * Math.PI));
    }
}
