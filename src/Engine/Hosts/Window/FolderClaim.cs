namespace Nimbara.Engine;

/// <summary>Keeps a second copy of the program out of a data folder: each would overwrite what the other one saves.</summary>
internal static class FolderClaim
{
    private const string FileName = "in-use";

    // The system's words for "somebody else holds it": Windows, Linux and macOS.
    private static readonly int[] heldByAnother = [unchecked((int)0x80070020), 11, 35];

    /// <summary>Whether the folder is free, and then what holds it until it is disposed.</summary>
    /// <remarks>A folder that cannot be written to is free, too: the game says so itself when it saves.</remarks>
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
