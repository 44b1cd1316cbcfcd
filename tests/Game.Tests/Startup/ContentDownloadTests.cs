using System.Net;
using Nimbara.Game.Tests.Services;

namespace Nimbara.Game.Tests.Startup;

public sealed class ContentDownloadTests : IDisposable
{
    private const string List = "https://content.example/list.json";
    private const string Kites = """[{ "Path": "art/Kites/red.txt", "Label": "kites", "Bytes": 3670016 }]""";

    private readonly Shelf shelf = new();
    private readonly HeadlessPlayer player;
    private readonly HeardEvents events;
    private readonly List<string> told = [];

    public ContentDownloadTests()
    {
        player = new HeadlessPlayer(new HeadlessOptions { Network = shelf });
        EventManager.SubscribeEventListener<ContentDownloadNotRequiredEvent>(_ => told.Add("not required"));
        EventManager.SubscribeEventListener<ContentDownloadStartedEvent>(_ => told.Add("started"));
        events = new HeardEvents(isFirstRun: true);
    }

    public void Dispose()
    {
        EventManager.ClearAllEvents();
        player.Dispose();
    }

    private InitContentDownload Begin(string list)
    {
        shelf.Documents[List] = list;
        var popUp = StartScreens.Download(new RemoteContent(List));
        var step = new InitContentDownload { DownloadModal = popUp, LabelsToDownload = ["kites"] };
        Scenes.Spawn(new Element { Components = { new Canvas() }, Children = { popUp.Owner } });
        Scenes.Spawn(new SceneObject { Components = { step } });
        return step;
    }

    [Theory]
    [InlineData("[]")]
    [InlineData("""[{ "Path": "a.txt", "Label": "boots", "Bytes": 5 }]""")]
    public void StartsAtOnceWhenEverythingIsHere(string list)
    {
        var step = Begin(list);
        player.Until(() => step.Status == StepStatus.COMPLETE, seconds: 1);
        Assert.Equal(["not required"], told);
    }

    [Fact]
    public void DownloadsWhatThePlayerAgreesTo()
    {
        shelf.Documents["https://content.example/art/Kites/red.txt"] = new string('k', 3670016);
        var step = Begin(Kites);
        player.Until(() => player.Read().Contains("3.00mb"));
        player.Frame();
        Assert.Empty(told);

        player.Tap("Download");
        player.Until(() => step.Status == StepStatus.COMPLETE);

        Assert.Equal(["started"], told);
        Assert.Equal(["asset_bundle_start asset_bundle_size=3", "asset_bundle_complete asset_bundle_size=3"], events.Lines);
        Assert.True(Assets.TryLoad<string>("Kites[red]", out _));
        Assert.False(player.Sees("Download"));
    }

    [Fact]
    public void StartsWithoutWhatCannotBeHadAndSaysSo()
    {
        var step = Begin(Kites);
        player.Until(() => player.Read().Contains("3.00mb"));
        player.Frame();

        player.Tap("Download");
        player.Until(() => player.Read().Contains("Some content is missing."));
        player.Until(() => step.Status == StepStatus.COMPLETE);

        Assert.Equal(["asset_bundle_start asset_bundle_size=3"], events.Lines);
        Assert.Contains("Unable to load asset [art/Kites/red.txt] from [https://content.example/art/Kites/red.txt]",
            Assert.Single(player.LogLines, line => line.Level == LogLevel.Error).Text);
    }

    [Fact]
    public void AListThatLeadsOutOfItsFolderIsRefused()
    {
        shelf.Documents["https://content.example/../phone.json"] = "[]";
        var step = Begin("""[{ "Path": "../phone.json", "Label": "kites", "Bytes": 2 }]""");
        player.Until(() => step.Status == StepStatus.COMPLETE, seconds: 1);

        Assert.Equal(["not required"], told);
        Assert.Contains(player.LogLines, line => line is { Level: LogLevel.Error } && line.Text.Contains("lies outside the game's content"));
    }

    [Theory]
    [InlineData("items_3f2a", "items")]
    [InlineData("sky_items_9b1c", "sky_items")]
    [InlineData("items", "items")]
    [InlineData("_items", "_items")]
    public void VersionsOfAnAssetShareItsName(string bundle, string name) =>
        Assert.Equal(name, FailedContentOperation.GetName(bundle));

    private sealed class Shelf : HttpMessageHandler
    {
        public Dictionary<string, string> Documents { get; } = [];

        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel) =>
            Task.FromResult(Documents.TryGetValue(request.RequestUri!.ToString(), out var text)
                ? new HttpResponseMessage { Content = new StringContent(text) }
                : new HttpResponseMessage(HttpStatusCode.NotFound));
    }
}
