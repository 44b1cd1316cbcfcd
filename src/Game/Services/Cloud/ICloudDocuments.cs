namespace Drennic.Cloud;

/// <summary>
/// Documents with named fields. What is written without a connection is kept, sent later, and part of what is read.
/// Players reach only documents under their own id. Unlike the rest of the cloud, it answers beside the main thread.
/// </summary>
public interface ICloudDocuments
{
    /// <returns>Null when there is none.</returns>
    Task<IReadOnlyDictionary<string, byte[]>?> Read(string collection, string id);

    /// <summary>Replaces these fields and leaves the others as they are.</summary>
    /// <param name="canWait">They may be sent along with the next ones, and give way to what another device writes first.</param>
    /// <exception cref="DocumentChangedException">Another device has written meanwhile; see <see cref="IsContested"/>.</exception>
    Task Merge(string collection, string id, IReadOnlyDictionary<string, byte[]> fields, bool canWait = false);

    /// <summary>Whether both this device and another one have gone on from what they last had in common.</summary>
    Task<bool> IsContested(string collection, string id);

    /// <summary>Whether another device has gone on since this one last read or wrote.</summary>
    Task<bool> IsOutdated(string collection, string id);

    /// <summary>What this device writes next takes the place of whatever the others wrote.</summary>
    Task Prevail(string collection, string id);

    /// <summary>This device forgets what it knows and what it has not sent yet: what counts lies in the cloud.</summary>
    Task GiveWay(string collection, string id);

    Task Delete(string collection, string id);
}

/// <summary>To go on writing would mix two versions of a document.</summary>
public sealed class DocumentChangedException() : Exception("Another device has gone on with this document.");
