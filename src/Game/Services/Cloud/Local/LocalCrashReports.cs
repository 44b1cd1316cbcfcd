using System.Text.Json.Nodes;

namespace Drennic.Cloud;

/// <summary>Notes every exception in <c>reports/crashes.jsonl</c> of the data folder, and the build in which it came up.</summary>
public sealed class LocalCrashReports : ICrashReports
{
    private readonly EventFile file = new("reports/crashes.jsonl");

    public bool IsCollecting
    {
        get;
        set
        {
            // A restart of the game asks again.
            Log.Heard -= Report;
            if (value)
                Log.Heard += Report;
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

    private void Write(string kind, string text, string? stack = null)
    {
        if (!IsCollecting)
            return;
        var happened = new JsonObject { ["version"] = App.Version, ["build"] = BuildMetadata.Instance?.GitHashShort, [kind] = text };
        if (stack is not null)
            happened["stack"] = stack;
        file.Write(happened);
    }
}
