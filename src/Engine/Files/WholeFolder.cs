namespace Nimbara.Engine;

/// <summary>
/// Files that belong together. Even if the program is killed while it writes several of them, the next run finds either
/// all of them new or all of them old.
/// </summary>
public sealed class WholeFolder(string path)
{
    /// <summary>After a restart of the game, the new one may read while the old one still writes.</summary>
    private static readonly Lock access = new();

    /// <summary>Holds the new files until all are complete, as <see cref="mark"/> tells. From then on, they only have to be moved.</summary>
    private readonly string beside = Path.Combine(path, "new");
    private readonly string mark = Path.Combine(path, "new.complete");

    public void Write(IReadOnlyDictionary<string, byte[]> files) => Run(WriteInSteps(files));

    /// <summary>The path of a file. First completes what a killed program has left half moved.</summary>
    public string PathOf(string name)
    {
        Run(MoveInSteps());
        return Path.Combine(path, name);
    }

    /// <summary>The program may be killed after any step.</summary>
    internal IEnumerable<string> WriteInSteps(IReadOnlyDictionary<string, byte[]> files)
    {
        foreach (var step in MoveInSteps())
            yield return step;

        // The folder itself stays, because Windows cannot delete one that is open in another program.
        Directory.CreateDirectory(beside);
        foreach (var remains in Directory.GetFiles(beside))
            WholeFile.Delete(remains);
        foreach (var (name, content) in files)
        {
            using (var file = File.Create(Path.Combine(beside, name)))
            {
                file.Write(content);
                file.Flush(flushToDisk: true);
            }

            yield return $"wrote {name}";
        }

        File.Create(mark).Dispose();
        yield return "marked";

        foreach (var step in MoveInSteps())
            yield return step;
    }

    private IEnumerable<string> MoveInSteps()
    {
        if (!File.Exists(mark))
            yield break;
        foreach (var file in Directory.GetFiles(beside))
        {
            var name = Path.GetFileName(file);
            WholeFile.MoveOver(file, Path.Combine(path, name));
            yield return $"moved {name}";
        }

        WholeFile.Delete(mark);
        yield return "finished";
    }

    private static void Run(IEnumerable<string> steps)
    {
        lock (access)
        {
            foreach (var _ in steps)
            {
            }
        }
    }
}
