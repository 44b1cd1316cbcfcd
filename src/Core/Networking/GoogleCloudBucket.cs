namespace Trelvane.Core.Networking.Repository;

/// <summary>Reads the public objects of a storage bucket.</summary>
public sealed class GoogleCloudBucket : ARepository
{
    /// <summary>The beginning of all addresses. "shipped:" reads buckets that ship with the game.</summary>
    public string Endpoint { get; init; } = "https://storage.googleapis.com/";

    public required string BucketId { get; init; }

    /// <summary>A folder of the bucket, or empty.</summary>
    public string ResourcePathPrefix { get; init; } = "";

    public override async Task<string> FetchTextAsync(string resourceId) =>
        Checked(await Web.Get(ApiUrl(resourceId))).Text;

    public override async Task FetchIntoStreamAsync(string resourceId, Stream outputStream) =>
        Checked(await Web.GetStreamed(ApiUrl(resourceId), (_, block) => outputStream.Write(block.Span)));

    private string ApiUrl(string resourceId)
    {
        var separator = ResourcePathPrefix is "" || ResourcePathPrefix.EndsWith('/') ? "" : "/";
        return $"{Endpoint}{BucketId}/{ResourcePathPrefix}{separator}{resourceId}";
    }

    /// <exception cref="FileNotFoundException">The bucket has no such document.</exception>
    /// <exception cref="IOException">The bucket did not answer properly, so the document may or may not exist.</exception>
    private static WebAnswer Checked(WebAnswer answer) => answer switch
    {
        { Outcome: WebOutcome.Success, Status: >= 200 and < 300 } => answer,
        { Status: 404 } => throw new FileNotFoundException($"[{answer.Status}] {answer.Error}"),
        _ => throw new IOException($"[{answer.Status}] {answer.Error}"),
    };
}
