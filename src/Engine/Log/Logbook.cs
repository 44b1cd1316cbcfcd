using System.Collections.Concurrent;

namespace Nimbara.Engine;

/// <summary>Filters the log lines of one run, writes them at once, and passes them to listeners on the main thread.</summary>
internal sealed class Logbook(LogOutput output, MainThreadQueue mainThread)
{
    private readonly ConcurrentQueue<LogLine> untold = [];
    private bool telling;

    public LogLevel Lowest { get; set; }

    public event Action<LogLine>? Heard;

    public void Write(LogLine line)
    {
        if (line.Level < Lowest)
            return;
        output.Write(line);
        if (Heard is null)
            return;
        if (!mainThread.IsCurrent)
            untold.Enqueue(line);
        else if (!telling)
            Tell(line);
    }

    /// <summary>Passes on what other threads have logged.</summary>
    public void TellWaiting()
    {
        while (untold.TryDequeue(out var line))
            Tell(line);
    }

    private void Tell(LogLine line)
    {
        telling = true;
        try
        {
            Heard?.Invoke(line);
        }
        catch (Exception exception)
        {
            output.Write(new LogLine(LogLevel.Exception, $"The listener of the log failed: {exception.Message}", exception.StackTrace));
        }
        finally
        {
            telling = false;
        }
    }
}
