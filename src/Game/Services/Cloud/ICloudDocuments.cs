namespace Drennic.Cloud;

/// <summary>
/// Documents with named fields. What is written without a connection is sent later, but can be read at once. Players only
/// have access to documents under their own id. Unlike the rest of the cloud, it does not answer on the main thread.
/// </summary>
public interface ICloudDocuments
{
    /// <returns>Null when there is none.</returns>
    Task<IReadOnlyDictionary<string, byte[]>?> Read(string collection, string id);

    /// <summary>Replaces these fields and leaves the others as they are.</summary>
    /// <param name="canWait">Whether they may wait for the next write, and be dropped if another device writes first.</param>
    /// <exception cref="DocumentChangedException">Another device has written meanwhile; see <see cref="IsContested"/>.</exception>
    Task Merge(string collection, string id, IReadOnlyDictionary<string, byte[]> fields, bool canWait = false);

    /// <summary>Whether both this device and another one have gone on from what they last had in common.</summary>
    Task<bool> IsContested(string collection, string id);

    /// <summary>Sends what waits.</summary>
    /// <returns>False, and nothing is sent, if another device has gone on since this one last read or wrote.</returns>
    Task<bool> SendWaiting(string collection, string id);

    /// <summary>What this device writes next replaces whatever others have written.</summary>
    Task Prevail(string collection, string id);

    /// <summary>Drops this device's copy with everything unsent: the cloud's version counts.</summary>
    Task GiveWay(string collection, string id);

    Task Delete(string collection, string id);
}

/// <summary>Raised instead of mixing two versions of a document.</summary>
public sealed class DocumentChangedException() : Exception("Another device has gone on with this document.");
