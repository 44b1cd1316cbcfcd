namespace Nimbara.Engine;

/// <summary>Lets the game go on where the disk is full, or nothing may be written.</summary>
public static class Disk
{
    /// <summary>Makes a change that the game can do without for now.</summary>
    /// <param name="change">What writes, renames or deletes files.</param>
    /// <param name="otherwise">For the log: what it means if the disk refuses.</param>
    /// <returns>Whether the disk has allowed it.</returns>
    public static bool Try(Action change, string otherwise)
    {
        try
        {
            change();
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{otherwise}: {exception.Message}");
            return false;
        }
    }
}
