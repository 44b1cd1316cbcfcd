using System.Globalization;

namespace Nimbara.Engine;

/// <summary>Writes to the terminal, and to "log.txt" in the data folder; the log before it stays as "log-before.txt".</summary>
internal sealed class ProgramLog : LogOutput, IDisposable
{
    /// <summary>A fault that repeats every frame must not fill the disk.</summary>
    private const long LongestFile = 10_000_000;

    private readonly Lock writing = new();
    private readonly TimeProvider calendar;
    private StreamWriter? file;

    public ProgramLog(string dataFolder, TimeProvider calendar)
    {
        this.calendar = calendar;
        var path = Path.Combine(dataFolder, "log.txt");
        try
        {
            Directory.CreateDirectory(dataFolder);
            if (File.Exists(path))
                File.Move(path, Path.Combine(dataFolder, "log-before.txt"), overwrite: true);
            file = new StreamWriter(path) { AutoFlush = true };
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Write(new LogLine(LogLevel.Warning, $"There will be no log file: {exception.Message}", null));
        }
    }

    public override void Write(LogLine line)
    {
        var level = line.Level is LogLevel.Information ? "" : $"{line.Level}: ";
        var stack = line.Stack is null ? "" : $"\n{line.Stack}";
        lock (writing)
        {
            var terminal = line.Level < LogLevel.Error ? Console.Out : Console.Error;
            var plain = line.Level < LogLevel.Error ? Console.IsOutputRedirected : Console.IsErrorRedirected;
            terminal.WriteLine($"{level}{(plain ? LogTags.Strip(line.Text) : LogTags.ToTerminal(line.Text))}{stack}");

            if (file is null || file.BaseStream.Length > LongestFile)
                return;
            var time = calendar.GetLocalNow().ToString("yyyy-MM-dd HH:mm:ss.fff", CultureInfo.InvariantCulture);
            file.WriteLine($"{time} {level}{LogTags.Strip(line.Text)}{stack}");
        }
    }

    public void Dispose()
    {
        lock (writing)
        {
            file?.Dispose();
            file = null;
        }
    }
}
