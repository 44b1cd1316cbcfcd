namespace Nimbara.Util;

public static class NimbaraTimespanExtensions
{
    /// <summary>Formats a countdown, such as "2d 3h 4m", "2h 0m 30s" or "Ending soon!".</summary>
    public static string ToTimerStringFormat(this TimeSpan timeSpan)
    {
        if (timeSpan < TimeSpan.Zero)
            return "Ending soon!";
        var days = timeSpan.TotalDays >= 1 ? $"{timeSpan.Days}d " : "";
        var hours = timeSpan.TotalHours >= 1 ? $"{timeSpan.Hours}h " : "";
        var minutes = timeSpan.TotalMinutes >= 1 ? $"{timeSpan.Minutes}m" : "";
        var seconds = timeSpan is { TotalDays: < 1, TotalSeconds: >= 1 } ? $" {timeSpan.Seconds}s" : "";
        return days + hours + minutes + seconds;
    }
}
