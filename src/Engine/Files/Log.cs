using System.Collections.Concurrent;

namespace Nimbara.Engine;

/// <summary>
/// What the program has to say. Texts may begin with a tag such as
/// <c>&lt;color=yellow&gt;[CurrencyManager]&lt;/color&gt;</c>, a colour in a terminal and plain in files.
/// </summary>
public static class Log
{
    private static readonly ConcurrentQueue<LogLine> untold = [];
    private static bool telling;

    /// <summary>Lower levels are dropped everywhere.</summary>
    public static LogLevel Lowest { get; set; }

    /// <summary>Hears what passed the filter, on the main thread. What it logs itself does not come back to it.</summary>
    public static event Action<LogLine>? Heard;

    public static void Info(string text) => Write(new LogLine(LogLevel.Information, text, null));

    public static void Warning(string text) => Write(new LogLine(LogLevel.Warning, text, null));

    public static void Error(string text) => Write(new LogLine(LogLevel.Error, text, null));

    /// <param name="exception">What went wrong.</param>
    /// <param name="concerns">The component, object or name with which it went wrong.</param>
    public static void Exception(Exception exception, object? concerns = null)
    {
        var where = concerns is Component component ? $"{component.GetType().Name} on {component.OwnerOrNull}: "
            : concerns is null ? "" : $"{concerns}: ";
        Write(new LogLine(LogLevel.Exception, $"{where}{exception.GetType().Name}: {exception.Message}", exception.StackTrace));
    }

    private static void Write(LogLine line)
    {
        if (line.Level < Lowest)
            return;
        Runtime.CurrentOrNull?.Services.Output.Write(line);
        if (Heard is null || telling)
            return;
        if (Runtime.CurrentOrNull is { MainThread.IsCurrent: false })
            untold.Enqueue(line);
        else
            Tell(line);
    }

    /// <summary>Tells the listener what other threads logged.</summary>
    internal static void TellWaiting()
    {
        while (untold.TryDequeue(out var line))
            Tell(line);
    }

    private static void Tell(LogLine line)
    {
        telling = true;
        try
        {
            Heard?.Invoke(line);
        }
        catch (Exception exception)
        {
            Runtime.CurrentOrNull?.Services.Output.Write(
                new LogLine(LogLevel.Exception, $"The listener of the log failed: {exception.Message}", exception.StackTrace));
        }
        finally
        {
            telling = false;
        }
    }
}
