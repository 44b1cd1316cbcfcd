using System.Text.Json.Nodes;

namespace Drennic.Cloud;

/// <summary>
/// Writes every exception, including the one that ends the program, to <c>reports/crashes.jsonl</c> of the data folder,
/// with the build that it happened in.
/// </summary>
public sealed class LocalCrashReports : ICrashReports
{
    private readonly EventFile file = new("reports/crashes.jsonl");

    public bool IsCollecting
    {
        get;
        set
        {
            // Set again with every restart of the game, and must not listen twice.
            Log.Heard -= Report;
            AppDomain.CurrentDomain.UnhandledException -= ReportCrash;
            if (value)
            {
                Log.Heard += Report;
                AppDomain.CurrentDomain.UnhandledException += ReportCrash;
            }

            field = value;
        }
    }

    public void Record(Exception exception) => Write("error", $"{exception.GetType().Name}: {exception.Message}", exception.StackTrace);

    public void Note(string text) => Write("note", text);

    private void Report(LogLine line)
    {
        if (line.Level == LogLevel.Exception)
            Write("error", line.Text, line.Stack);
    }

    /// <summary>Waits for the disk, because the program ends when this returns.</summary>
    private void ReportCrash(object sender, UnhandledExceptionEventArgs crash)
    {
        if (crash.ExceptionObject is Exception exception)
            Write("crash", $"{exception.GetType().Name}: {exception.Message}", exception.StackTrace).Wait();
    }

    private Task Write(string kind, string text, string? stack = null)
    {
        if (!IsCollecting)
            return Task.CompletedTask;
        var happened = new JsonObject { ["version"] = App.Version, ["build"] = BuildMetadata.Instance?.GitHashShort, [kind] = text };
        if (stack is not null)
            happened["stack"] = stack;
        return file.Write(happened);
    }
}
