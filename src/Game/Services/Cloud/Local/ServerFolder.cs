using System.Text.Json;

namespace Drennic.Cloud;

/// <summary>What the local back end itself keeps, a file for each kind of thing. Several games may use it at once.</summary>
internal sealed class ServerFolder(Func<string> path)
{
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(5);

    /// <summary>Works on what a file holds while nobody else does, and keeps what has changed. Work that fails changes nothing.</summary>
    public TResult Use<TContent, TResult>(string name, Func<TContent, TResult> work) where TContent : new()
    {
        var file = Path.Combine(path(), $"{name}.json");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using var claim = Claim();
        var before = File.Exists(file) ? File.ReadAllBytes(file) : null;
        var content = before is null ? new TContent() : JsonSerializer.Deserialize<TContent>(before)!;
        var result = work(content);
        var after = JsonSerializer.SerializeToUtf8Bytes(content);
        if (before is null || !after.AsSpan().SequenceEqual(before))
            WholeFile.Write(file, after);
        return result;
    }

    private FileStream Claim()
    {
        for (var waited = System.Diagnostics.Stopwatch.StartNew(); ; Thread.Sleep(2))
        {
            try
            {
                return new FileStream(Path.Combine(path(), "in-use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (waited.Elapsed < patience)
            {
                // Another game is at work; it takes milliseconds.
            }
        }
    }
}
