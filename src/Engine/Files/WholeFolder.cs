namespace Nimbara.Engine;

/// <summary>
/// Keeps files that belong together: what is written at once is found as a whole afterwards, or all of it as it was
/// before, however the program ended.
/// </summary>
public sealed class WholeFolder(string path)
{
    /// <summary>A game that starts anew may read while the one before it still writes.</summary>
    private static readonly Lock access = new();

    /// <summary>Holds the new files until the mark tells that all are there; from then on they only have to be moved.</summary>
    private readonly string beside = Path.Combine(path, "new");
    private readonly string mark = Path.Combine(path, "new.complete");

    public void Write(IReadOnlyDictionary<string, byte[]> files) => Run(WriteInSteps(files));

    /// <summary>Where a file lies, after what an ended program left half moved is in its place.</summary>
    public string PathOf(string name)
    {
        Run(MoveInSteps());
        return Path.Combine(path, name);
    }

    /// <summary>The program may end after each step.</summary>
    internal IEnumerable<string> WriteInSteps(IReadOnlyDictionary<string, byte[]> files)
    {
        foreach (var step in MoveInSteps())
            yield return step;

        // The folder itself stays: Windows deletes none that somebody looks into.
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
