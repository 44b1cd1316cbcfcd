namespace Nimbara.Engine;

/// <summary>Keeps two programs from using the same folder at once, where each would overwrite what the other one saves.</summary>
public static class FolderClaim
{
    // The error codes for "locked by another process" on Windows, Linux and macOS.
    private static readonly int[] heldByAnother = [unchecked((int)0x80070020), 11, 35];

    /// <summary>Whether the folder was free. It then stays taken until the claim is disposed.</summary>
    /// <remarks>A folder that cannot be written to counts as free: the game reports that itself when it saves.</remarks>
    /// <param name="folder">Created if necessary.</param>
    /// <param name="claim">Null if nothing can be written there.</param>
    /// <param name="name">The claim's file. Claims with different names do not exclude each other.</param>
    public static bool TryTake(string folder, out IDisposable? claim, string name = "in-use")
    {
        claim = null;
        try
        {
            Directory.CreateDirectory(folder);
            claim = Lock(Path.Combine(folder, name));
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return !heldByAnother.Contains(failure.HResult);
        }
    }

    private static FileStream Lock(string file)
    {
        try
        {
            return new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (UnauthorizedAccessException)
        {
            // It belongs to another user of this machine. Whoever may read it may lock it, too.
            return new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.None);
        }
    }
}
