namespace Nimbara.Engine;

/// <summary>
/// Writes to the terminal and the log file, from any thread. Texts may contain tags such as
/// <c>&lt;color=yellow&gt;[CurrencyManager]&lt;/color&gt;</c>, which become colours in a terminal and are left out in files.
/// </summary>
public static class Log
{
    private static Logbook? Book => Runtime.CurrentOrNull?.Log;

    /// <summary>Lines of lower levels are dropped.</summary>
    public static LogLevel Lowest
    {
        get => Book?.Lowest ?? default;
        set => Runtime.Current.Log.Lowest = value;
    }

    /// <summary>Raised on the main thread for every line that is not dropped, except for those that a listener logs itself.</summary>
    public static event Action<LogLine>? Heard
    {
        add => Runtime.Current.Log.Heard += value;
        remove => Runtime.Current.Log.Heard -= value;
    }

    public static void Info(string text) => Book?.Write(new LogLine(LogLevel.Information, text, null));

    public static void Info(LogText text) => Info(text.Finish());

    public static void Warning(string text) => Book?.Write(new LogLine(LogLevel.Warning, text, null));

    public static void Warning(LogText text) => Warning(text.Finish());

    public static void Error(string text) => Book?.Write(new LogLine(LogLevel.Error, text, null));

    public static void Error(LogText text) => Error(text.Finish());

    /// <param name="exception">What went wrong.</param>
    /// <param name="concerns">The component, object or name that it concerns.</param>
    public static void Exception(Exception exception, object? concerns = null)
    {
        var where = concerns is Component component ? $"{component.GetType().Name} on {component.OwnerOrNull}: "
            : concerns is null ? "" : $"{concerns}: ";
        if (exception is DefinitionException)
        {
            // Its message names the file and the place, so a stack trace would only distract.
            Book?.Write(new LogLine(LogLevel.Exception, where + exception.Message, null));
            return;
        }

        var cause = exception.GetBaseException();
        Book?.Write(cause == exception
            ? new LogLine(LogLevel.Exception, where + Describe(exception), exception.StackTrace)
            : new LogLine(LogLevel.Exception, $"{where}{Describe(exception)} ({Describe(cause)})", exception.ToString()));

        static string Describe(Exception exception) => $"{exception.GetType().Name}: {exception.Message}";
    }
}
