namespace Drennic.Util;

/// <summary>Scales durations and truncates them to whole ticks, whereas <see cref="TimeSpan.Multiply"/> rounds.</summary>
/// <remarks>Call these as static methods, because the struct's own ones take precedence.</remarks>
public static class TimeSpanExtensions
{
    public static TimeSpan Multiply(TimeSpan multiplicand, int multiplier) => new(multiplicand.Ticks * multiplier);

    public static TimeSpan Multiply(TimeSpan multiplicand, float multiplier) => new((long)(multiplicand.Ticks * multiplier));

    public static TimeSpan Multiply(TimeSpan multiplicand, double multiplier) => new((long)(multiplicand.Ticks * multiplier));
}
