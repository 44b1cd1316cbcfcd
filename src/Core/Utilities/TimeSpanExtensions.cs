namespace Drennic.Util;

/// <summary>Scales durations and cuts to whole ticks, where <see cref="TimeSpan.Multiply"/> rounds.</summary>
/// <remarks>Call these by the class's name: as methods of the duration, its own one wins.</remarks>
public static class TimeSpanExtensions
{
    public static TimeSpan Multiply(TimeSpan multiplicand, int multiplier) => new(multiplicand.Ticks * multiplier);

    public static TimeSpan Multiply(TimeSpan multiplicand, float multiplier) => new((long)(multiplicand.Ticks * multiplier));

    public static TimeSpan Multiply(TimeSpan multiplicand, double multiplier) => new((long)(multiplicand.Ticks * multiplier));
}
