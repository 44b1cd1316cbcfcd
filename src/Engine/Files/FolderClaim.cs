namespace Nimbara.Engine;

/// <summary>Keeps two copies of the program from using the same data folder, where each would overwrite the other's saves.</summary>
internal static class FolderClaim
{
    private const string FileName = "in-use";

    // The error codes for "locked by another process" on Windows, Linux and macOS.
    private static readonly int[] heldByAnother = [unchecked((int)0x80070020), 11, 35];

    /// <summary>Whether the folder was free. It then stays taken until the claim is disposed.</summary>
    /// <remarks>A folder that cannot be written to counts as free: the game reports that itself when it saves.</remarks>
    public static bool TryTake(string folder, out IDisposable? claim)
    {
        claim = null;
        try
        {
            Directory.CreateDirectory(folder);
            claim = new FileStream(Path.Combine(folder, FileName), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return !heldByAnother.Contains(failure.HResult);
        }
    }
}
