using System.Globalization;

namespace Nimbara.Engine;

/// <summary>Writes to the terminal, and to "log.txt" in the data folder. The log of the last run is kept as "log-before.txt".</summary>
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
        lock (writing)
        {
            var (terminal, isPlain) = line.Level < LogLevel.Error
                ? (Console.Out, Console.IsOutputRedirected)
                : (Console.Error, Console.IsErrorRedirected);
            Tell(terminal, Compose(line, isPlain || !TerminalColors.AreShown ? LogTags.Strip(line.Text) : LogTags.ToTerminal(line.Text)));
            WriteToFile(Compose(line, LogTags.Strip(line.Text)));
        }
    }

    private static string Compose(LogLine line, string text) =>
        (line.Level is LogLevel.Information ? "" : $"{line.Level}: ") + text + (line.Stack is null ? "" : $"\n{line.Stack}");

    private static void Tell(TextWriter terminal, string text)
    {
        try
        {
            terminal.WriteLine(text);
        }
        catch (IOException)
        {
            // The terminal was closed. The game must still be able to save and end.
        }
    }

    /// <summary>Never throws, because nobody expects that from logging. When the disk is full, only the file ends.</summary>
    private void WriteToFile(string text)
    {
        if (file is null)
            return;
        try
        {
            file.WriteLine($"{calendar.GetLocalNow().ToString("yyyy-MM-dd HH:mm:ss.fff", CultureInfo.InvariantCulture)} {text}");
            if (file.BaseStream.Position < LongestFile)
                return;
            file.WriteLine("This file is full.");
            file.Dispose();
        }
        catch (IOException exception)
        {
            Tell(Console.Error, $"Warning: The log file ends here: {exception.Message}");
        }

        file = null;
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
