namespace Nimbara.Engine;

/// <summary>Keeps what was logged, for tests to read.</summary>
internal sealed class RecordedLog : LogOutput
{
    private readonly List<LogLine> lines = [];

    public IReadOnlyList<LogLine> Lines
    {
        get
        {
            lock (lines)
                return [.. lines];
        }
    }

    public override void Write(LogLine line)
    {
        lock (lines)
            lines.Add(line);
    }
}
