namespace Nimbara.Engine;

/// <summary>Writes files beside their place and moves them in whole: a failure leaves what was there before.</summary>
public static class WholeFile
{
    /// <summary>Makes the folder, too, where it is missing.</summary>
    public static void Write(string path, Action<Stream> write)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        // Two threads may save the same file at once; the later one stays.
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

    /// <summary>Keeps a file that cannot be read under another name, so that nothing is written over it.</summary>
    /// <returns>That name.</returns>
    public static string SetAside(string path)
    {
        var aside = path + ".damaged";
        try
        {
            MoveOver(path, aside);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} cannot be set aside: {exception.Message}");
        }

        return aside;
    }

    /// <summary>Moves a file to where there may be one already.</summary>
    internal static void MoveOver(string path, string target) => Insist(() => File.Move(path, target, overwrite: true));

    internal static void Delete(string path) => Insist(() => File.Delete(path));

    /// <remarks>Windows refuses while somebody reads the file, such as a virus scanner. That takes a moment, so it gets one.</remarks>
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

    /// <summary>Deletes what programs before this one left when they were ended while they wrote into the folder.</summary>
    public static void RemoveRemains(string folder)
    {
        if (!Directory.Exists(folder))
            return;
        var start = System.Diagnostics.Process.GetCurrentProcess().StartTime.ToUniversalTime();
        foreach (var remains in Directory.EnumerateFiles(folder, "*.new").Where(file => File.GetLastWriteTimeUtc(file) < start))
            Delete(remains);
    }
}
