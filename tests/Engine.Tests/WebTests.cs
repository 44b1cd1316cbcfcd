using System.Net;
using System.Text;

namespace Nimbara.Engine.Tests;

public sealed class WebTests : IDisposable
{
    private readonly FakeNetwork network = new();
    private readonly HeadlessPlayer player;

    public WebTests() => player = new HeadlessPlayer(new HeadlessOptions { Network = network });

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData("https://example.org/news", WebOutcome.Success, 200, "Hello")]
    [InlineData("https://example.org/gone", WebOutcome.BadStatus, 404, "")]
    [InlineData("https://nowhere.example/", WebOutcome.NoConnection, 0, "")]
    [InlineData("https://example.org/slow", WebOutcome.NoConnection, 0, "")]
    [InlineData("https://example.org/endless", WebOutcome.Unreadable, 0, "")]
    [InlineData("shipped:documents/terms.md", WebOutcome.Success, 200, "Be kind.")]
    [InlineData("shipped:../settings.json", WebOutcome.BadStatus, 404, "")]
    [InlineData("shipped:/etc/passwd", WebOutcome.BadStatus, 404, "")]
    [InlineData("file:///etc/passwd", WebOutcome.NoConnection, 0, "")]
    [InlineData("", WebOutcome.NoConnection, 0, "")]
    public void EveryFetchEndsInAnAnswer(string address, WebOutcome outcome, int status, string text)
    {
        var documents = Directory.CreateDirectory(Path.Combine(player.DataFolder, "authored", "documents"));
        File.WriteAllText(Path.Combine(documents.FullName, "terms.md"), "Be kind.");
        File.WriteAllText(Path.Combine(player.DataFolder, "settings.json"), "{}");
        Assets.AddFolder(documents.Parent!.FullName);
        Web.Limit = TimeSpan.FromMilliseconds(address.EndsWith("slow") ? 1 : 60_000);

        var answer = Ended(Web.Get(address));
        Assert.Equal((outcome, status, text), (answer.Outcome, answer.Status, answer.Text));
        Assert.Equal(outcome is WebOutcome.Success, answer.Error == "");
    }

    [Fact]
    public void NothingIsAskedWhileThePhoneIsOffline()
    {
        player.Phone.IsOnline = false;
        Assert.Equal(WebOutcome.NoConnection, Ended(Web.Get("https://example.org/news")).Outcome);
        Assert.Equal(0, network.Requests);
    }

    [Fact]
    public void AStreamedBodyArrivesInBlocksBeforeTheAnswer()
    {
        var received = new List<byte>();
        var task = Web.GetStreamed("https://example.org/long", (length, block) =>
        {
            Assert.True(MainThread.IsCurrent);
            Assert.Equal(50_000, length);
            received.AddRange(block.Span);
        });
        Assert.Empty(received);
        player.Frame();
        Assert.True(task.IsCompletedSuccessfully);
        Assert.Equal(FakeNetwork.Long, received);
    }

    [Fact]
    public void APictureThatIsNoneIsUnreadable()
    {
        var (answer, picture) = Ended(Web.GetPicture("https://example.org/news"));
        Assert.Equal(WebOutcome.Unreadable, answer.Outcome);
        Assert.Null(picture);
    }

    [Fact]
    public void APictureFromOutsideLooksIntoNoOtherFile()
    {
        var file = Path.Combine(player.DataFolder, "private.png");
        var without = Draw();
        File.WriteAllBytes(file, Sprite.Missing.ToPng());
        Assert.Equal(without, Draw());

        byte[] Draw() => Sprite.Read("", Encoding.UTF8.GetBytes(
            $"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 9 9'><image href='{new Uri(file)}' width='9' height='9'/><path d='M0 0h1v1z'/></svg>")).ToPng();
    }

    [Theory]
    [InlineData("https://example.org/a?b=1&c=$(id)", "https://example.org/a?b=1&c=$(id)")]
    [InlineData("HTTP://example.org/a b\"", "http://example.org/a%20b%22")]
    [InlineData("file:///etc/passwd", null)]
    [InlineData("javascript:alert(1)", null)]
    [InlineData("example.org", null)]
    [InlineData("/usr/bin/id", null)]
    [InlineData("", null)]
    public void OnlyWebAddressesAreOpened(string address, string? opened)
    {
        Assert.Equal(opened is not null, Web.Open(address));
        Assert.Equal(opened is null ? [] : [opened], player.OpenedAddresses);
        Assert.Equal(opened is null ? 1 : 0, player.LogLines.Count);
    }

    private T Ended<T>(Task<T> task)
    {
        Assert.False(task.IsCompleted);
        player.Frame();
        Assert.True(task.IsCompleted);
        return task.GetAwaiter().GetResult();
    }

    private sealed class FakeNetwork : HttpMessageHandler
    {
        public static readonly byte[] Long = [.. Enumerable.Range(0, 50_000).Select(i => (byte)(i * 31))];

        public int Requests { get; private set; }

        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
        {
            Requests++;
            switch (request.RequestUri!.ToString())
            {
                case "https://example.org/news": return new HttpResponseMessage { Content = new StringContent("Hello") };
                case "https://example.org/long": return new HttpResponseMessage { Content = new ByteArrayContent(Long) };
                case "https://example.org/endless": return new HttpResponseMessage { Content = new ByteArrayContent(new byte[WebClient.LongestBody + 1]) };
                case "https://example.org/gone": return new HttpResponseMessage(HttpStatusCode.NotFound);
                case "https://example.org/slow": await Task.Delay(Timeout.Infinite, cancel); break;
            }

            throw new HttpRequestException("No such host.");
        }
    }
}
