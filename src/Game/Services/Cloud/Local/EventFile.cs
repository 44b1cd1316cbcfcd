using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Drennic.Cloud;

/// <summary>
/// A file with one line for each event, the newest last. It is written in the background, so that no frame waits for the
/// disk.
/// </summary>
/// <param name="name">Within the data folder.</param>
public sealed class EventFile(string name)
{
    private const long LongestFile = 10_000_000;

    private static readonly JsonSerializerOptions options = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private readonly List<string> waiting = [];
    private Task writing = Task.CompletedTask;

    /// <summary>Adds the time and writes the line. The program does not exit before that, unless it crashes.</summary>
    public Task Write(JsonObject happened)
    {
        happened.Insert(0, "time", Clock.UtcNow.ToString("yyyy-MM-ddTHH:mm:ss.fffZ", System.Globalization.CultureInfo.InvariantCulture));
        var line = happened.ToJsonString(options);
        lock (waiting)
            waiting.Add(line);
        var path = Path.Combine(App.DataFolder, name);
        writing = writing.ContinueWith(_ => WriteWaiting(path), TaskScheduler.Default);
        App.HoldOpen(writing);
        return writing;
    }

    private void WriteWaiting(string path)
    {
        string[] lines;
        lock (waiting)
        {
            lines = [.. waiting];
            waiting.Clear();
        }

        if (lines.Length > 0)
            Disk.Try(Write, $"What happened in the game could not be noted in {path}");

        void Write()
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            if (new FileInfo(path) is { Exists: true, Length: > LongestFile })
                File.Move(path, $"{path}.before", overwrite: true);
            File.AppendAllLines(path, lines);
        }
    }
}
