namespace Nimbara.Engine;

/// <summary>A wall clock that a test moves.</summary>
internal sealed class ManualCalendar(DateTimeOffset start, TimeZoneInfo zone) : TimeProvider
{
    private DateTimeOffset now = start;

    public override TimeZoneInfo LocalTimeZone => zone;

    public override DateTimeOffset GetUtcNow() => now.ToUniversalTime();

    public void Advance(double seconds) => now += TimeSpan.FromSeconds(seconds);

    public void Set(DateTimeOffset time) => now = time;
}
