using System.Diagnostics.CodeAnalysis;

namespace Nimbara.Engine;

/// <summary>Sends the requests of <see cref="Web"/>.</summary>
internal sealed class WebClient(Runtime runtime) : IDisposable
{
    private const string Shipped = "shipped:";
    private const int BlockLength = 16_384;

    /// <summary>Of an answer that is kept in memory, in bytes. Large files are streamed.</summary>
    internal const int LongestBody = 50_000_000;

    private readonly HttpClient client = new(runtime.Services.Network) { Timeout = Timeout.InfiniteTimeSpan };

    public TimeSpan Limit { get; set; } = TimeSpan.FromSeconds(30);

    /// <param name="receive">Receives the body, which is then missing from the answer.</param>
    /// <param name="limit">Overrides <see cref="Limit"/>.</param>
    public Task<WebAnswer> Send(HttpMethod method, string address, Action<long, ReadOnlyMemory<byte>>? receive = null, TimeSpan? limit = null) =>
        runtime.Workers.Run(() => Fetch(method, address, receive, limit ?? Limit));

    public Task<(WebAnswer Answer, Sprite? Picture)> GetPicture(string address) => runtime.Workers.Run(async () =>
    {
        var answer = await Fetch(HttpMethod.Get, address, null, Limit).ConfigureAwait(false);
        if (answer.Outcome is not WebOutcome.Success)
            return (answer, null);
        try
        {
            return (answer, Sprite.Read(address, answer.Body));
        }
        catch (Exception exception)
        {
            return (new WebAnswer(WebOutcome.Unreadable, answer.Status, [], $"{address} is not a picture: {exception.Message}"), (Sprite?)null);
        }
    });

    public bool Open(string address)
    {
        if (!IsWeb(address, out var uri))
        {
            Log.Warning($"\"{address}\" is not opened: only web addresses are.");
            return false;
        }

        try
        {
            runtime.Services.OpenAddress(uri);
            return true;
        }
        catch (Exception exception)
        {
            Log.Warning($"{uri} could not be opened: {exception.Message}");
            return false;
        }
    }

    public void Dispose() => client.Dispose();

    private async Task<WebAnswer> Fetch(HttpMethod method, string address, Action<long, ReadOnlyMemory<byte>>? receive, TimeSpan longest)
    {
        using var limit = new CancellationTokenSource(longest);
        try
        {
            if (address.StartsWith(Shipped, StringComparison.Ordinal))
                return await ReadShipped(address[Shipped.Length..], receive, limit.Token).ConfigureAwait(false);
            if (!IsWeb(address, out var uri))
                return Failure(WebOutcome.NoConnection, $"\"{address}\" is not a web address.");
            if (!runtime.Phone.IsOnline)
                return Failure(WebOutcome.NoConnection, "There is no connection.");

            using var request = new HttpRequestMessage(method, uri);
            using var response = await client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, limit.Token).ConfigureAwait(false);
            var status = (int)response.StatusCode;
            if (status >= 400)
                return Failure(WebOutcome.BadStatus, $"{uri} answers {status} {response.ReasonPhrase}.", status);
            if (receive is null)
                await response.Content.LoadIntoBufferAsync(LongestBody, limit.Token).ConfigureAwait(false);
            var body = await response.Content.ReadAsStreamAsync(limit.Token).ConfigureAwait(false);
            return new WebAnswer(WebOutcome.Success, status,
                await Read(body, response.Content.Headers.ContentLength ?? -1, receive, limit.Token).ConfigureAwait(false), "");
        }
        catch (OperationCanceledException)
        {
            return Failure(WebOutcome.NoConnection, $"{address} does not answer in time.");
        }
        catch (Exception exception) when (exception is InvalidDataException or HttpRequestException { HttpRequestError: HttpRequestError.ConfigurationLimitExceeded })
        {
            return Failure(WebOutcome.Unreadable, $"{address}: {exception.Message}");
        }
        catch (Exception exception) when (exception is HttpRequestException or IOException or UnauthorizedAccessException)
        {
            return Failure(WebOutcome.NoConnection, $"{address}: {exception.Message}");
        }
    }

    /// <summary>Looks up names that the content folders list, so no address can lead out of them.</summary>
    private async Task<WebAnswer> ReadShipped(string path, Action<long, ReadOnlyMemory<byte>>? receive, CancellationToken cancel)
    {
        if (runtime.Assets.Files.FindExact(path) is not { } file)
            return Failure(WebOutcome.BadStatus, $"No file \"{path}\" came with the game.", 404);
        using var body = File.OpenRead(file.FullPath);
        return new WebAnswer(WebOutcome.Success, 200, await Read(body, body.Length, receive, cancel).ConfigureAwait(false), "");
    }

    private async Task<byte[]> Read(Stream body, long length, Action<long, ReadOnlyMemory<byte>>? receive, CancellationToken cancel)
    {
        if (receive is null)
        {
            var whole = new MemoryStream();
            await body.CopyToAsync(whole, cancel).ConfigureAwait(false);
            return whole.ToArray();
        }

        while (true)
        {
            var block = new byte[BlockLength];
            var count = await body.ReadAsync(block, cancel).ConfigureAwait(false);
            if (count == 0)
                return [];
            runtime.MainThread.Post(_ => receive(length, block.AsMemory(0, count)), null);
        }
    }

    private static WebAnswer Failure(WebOutcome outcome, string error, int status = 0) => new(outcome, status, [], error);

    private static bool IsWeb(string address, [NotNullWhen(true)] out Uri? uri) =>
        Uri.TryCreate(address, UriKind.Absolute, out uri) && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps);
}
