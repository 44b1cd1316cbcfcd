namespace Trelvane.Core.Networking.Repository;

/// <summary>A source of documents with names. Tasks fail if the document is not available.</summary>
public abstract class ARepository : Component
{
    public abstract Task<string> FetchTextAsync(string resourceId);

    /// <summary>Writes a document as it arrives.</summary>
    public abstract Task FetchIntoStreamAsync(string resourceId, Stream outputStream);
}
