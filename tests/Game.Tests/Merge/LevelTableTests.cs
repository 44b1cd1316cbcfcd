using System.Net;

namespace Nimbara.Game.Tests.Merge;

public sealed class LevelTableTests
{
    [Theory]
    [InlineData(HttpStatusCode.OK, "level,gap\n1,0\n2;;12\n3,20\n\n4,30", 12)]
    [InlineData(HttpStatusCode.NotFound, "level,gap\n1,0\n2,12", 7)]
    [InlineData(HttpStatusCode.InternalServerError, "level,gap\n1,0\n2,12", 7)]
    [InlineData(HttpStatusCode.OK, "<html>\n<body>Try later</body>", 7)]
    [InlineData(HttpStatusCode.OK, "level,gap\n1,0\n2,much", 7)]
    [InlineData(HttpStatusCode.OK, "level,gap\n1,0\n1,12", 7)]
    [InlineData(HttpStatusCode.OK, "", 7)]
    public void OnlyAPublishedTableThatCanBeReadReplacesTheBuiltInOne(HttpStatusCode status, string table, int toSecondLevel)
    {
        using var game = new GameHarness(new HeadlessOptions { Network = new Server(status, table) });
        game.Cloud.RemoteConfig.Publish("XPGapTableURL", "https://levels.test/gaps.csv");
        game.Player.Phone.Permissions.Decide(Permissions.FineLocation, PermissionAnswer.Granted);
        game.Start();
        game.EnterMainScene();

        Assert.Equal(toSecondLevel, CurrencyManager.Instance!.GetXPGapForLevel(2));
        Assert.DoesNotContain(game.Player.LogLines, line => line.Level >= LogLevel.Error);
    }

    private sealed class Server(HttpStatusCode status, string body) : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
            Task.FromResult(new HttpResponseMessage(status) { Content = new StringContent(body) });
    }
}
