namespace Trelvane.Core.Networking.Repository;

/// <summary>A place where documents lie under their names. A task fails when its document cannot be had.</summary>
public abstract class ARepository : Component
{
    public abstract Task<string> FetchTextAsync(string resourceId);

    /// <summary>Writes a document as it arrives.</summary>
    public abstract Task FetchIntoStreamAsync(string resourceId, Stream outputStream);
}
