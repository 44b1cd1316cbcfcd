namespace Nimbara.Engine;

/// <summary>Replaces files as a whole: they are written under another name and then renamed, so that a failure leaves the old one.</summary>
public static class WholeFile
{
    /// <summary>Creates the folder if necessary.</summary>
    public static void Write(string path, Action<Stream> write)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        // Two threads may save the same file at once; the last one wins.
        var beside = $"{path}.{Environment.CurrentManagedThreadId}.new";
        try
        {
            using (var file = new FileStream(beside, FileMode.Create, FileAccess.Write))
            {
                write(file);
                file.Flush(flushToDisk: true);
            }

            MoveOver(beside, path);
        }
        catch
        {
            File.Delete(beside);
            throw;
        }
    }

    public static void Write(string path, byte[] content) => Write(path, file => file.Write(content));

    /// <summary>Renames a file that cannot be read, so that nothing overwrites it.</summary>
    /// <returns>The new name, or the old one if it could not be renamed.</returns>
    public static string SetAside(string path)
    {
        var aside = path + ".damaged";
        try
        {
            MoveOver(path, aside);
            return aside;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} cannot be set aside: {exception.Message}");
            return path;
        }
    }

    /// <summary>Renames a file, and replaces the one that may already have that name.</summary>
    internal static void MoveOver(string path, string target) => Insist(() => File.Move(path, target, overwrite: true));

    internal static void Delete(string path) => Insist(() => File.Delete(path));

    /// <remarks>Windows refuses while another program, such as a virus scanner, reads the file. That only takes a moment.</remarks>
    private static void Insist(Action change)
    {
        const int attempts = 20;
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                change();
                return;
            }
            catch (Exception exception) when (OperatingSystem.IsWindows() && attempt < attempts && exception is (IOException or UnauthorizedAccessException))
            {
                Thread.Sleep(50);
            }
        }
    }

    /// <summary>Deletes what earlier runs have left in the folder because they were killed while writing.</summary>
    public static void RemoveRemains(string folder)
    {
        if (!Directory.Exists(folder))
            return;
        var start = System.Diagnostics.Process.GetCurrentProcess().StartTime.ToUniversalTime();
        foreach (var remains in Directory.EnumerateFiles(folder, "*.new").Where(file => File.GetLastWriteTimeUtc(file) < start))
            Delete(remains);
    }
}
