using System.Net;

namespace Nimbara.Game.Tests.Core;

public sealed class RepositoryTests : IDisposable
{
    private readonly Bucket bucket = new();
    private readonly HeadlessPlayer player;

    public RepositoryTests() => player = new HeadlessPlayer(new HeadlessOptions { Network = bucket });

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData("", "https://storage.googleapis.com/town/4.json")]
    [InlineData("data/", "https://storage.googleapis.com/town/data/4.json")]
    [InlineData("data", "https://storage.googleapis.com/town/data/4.json")]
    public async Task ReadsObjectsOfTheBucketBelowItsPrefix(string prefix, string address)
    {
        var repository = new GoogleCloudBucket { BucketId = "town", ResourcePathPrefix = prefix };
        var received = new MemoryStream();

        var text = repository.FetchTextAsync("4.json");
        var stream = repository.FetchIntoStreamAsync("4.json", received);
        player.Frame(2);

        Assert.Equal($"answer to {address}", await text);
        Assert.True(stream.IsCompletedSuccessfully);
        Assert.Equal($"answer to {address}".Length, received.Length);
    }

    [Theory]
    [InlineData(HttpStatusCode.NotFound)]
    [InlineData(HttpStatusCode.NotModified)]
    public void FailsWithTheStatusOfAnythingButSuccess(HttpStatusCode status)
    {
        bucket.Status = status;

        var text = new GoogleCloudBucket { BucketId = "town" }.FetchTextAsync("4.json");
        player.Frame(2);

        Assert.StartsWith($"[{(int)status}]", text.Exception!.InnerException!.Message);
    }

    [Fact]
    public async Task APictureCanLieInTheBucketToo()
    {
        var repository = new GoogleCloudBucket { BucketId = "town" };
        var words = RemoteResource.GetRemoteTexture(repository, "4.json");
        player.Frame(2);
        Assert.Null(await words);

        bucket.Picture = Sprite.Empty(new Vector2(30, 20)).ToPng();
        var picture = RemoteResource.GetRemoteTexture(repository, "harbour.png");
        player.Frame(2);
        Assert.Equal(new Vector2(30, 20), (await picture)!.Size);
    }

    private sealed class Bucket : HttpMessageHandler
    {
        public byte[]? Picture { get; set; }

        public HttpStatusCode Status { get; set; } = HttpStatusCode.OK;

        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel) =>
            Task.FromResult(new HttpResponseMessage(Status) { Content = Picture is null ? new StringContent($"answer to {request.RequestUri}") : new ByteArrayContent(Picture) });
    }
}
