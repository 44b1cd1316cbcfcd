using System.Net;

namespace Nimbara.Game.Tests.Merge;

public sealed class LevelTableTests
{
    [Theory]
    [InlineData(HttpStatusCode.OK, "level,gap\n1,0\n2;;999\n3,20\n\n4,30", true)]
    [InlineData(HttpStatusCode.NotFound, "level,gap\n1,0\n2,999", false)]
    [InlineData(HttpStatusCode.InternalServerError, "level,gap\n1,0\n2,999", false)]
    [InlineData(HttpStatusCode.OK, "<html>\n<body>Try later</body>", false)]
    [InlineData(HttpStatusCode.OK, "level,gap\n1,0\n2,much", false)]
    [InlineData(HttpStatusCode.OK, "level,gap\n1,0\n1,999", false)]
    [InlineData(HttpStatusCode.OK, "", false)]
    public void OnlyAPublishedTableThatCanBeReadReplacesTheBuiltInOne(HttpStatusCode status, string table, bool isUsed)
    {
        using var game = new GameHarness(new HeadlessOptions { Network = new Server(status, table) });
        var builtIn = BoardGame.Levels.GetXPGap(2);
        game.Cloud.RemoteConfig.Publish("XPGapTableURL", "https://levels.test/gaps.csv");
        game.Player.Phone.Permissions.Decide(Permissions.FineLocation, PermissionAnswer.Granted);
        game.Start();
        game.EnterMainScene();

        Assert.Equal(isUsed ? 999 : builtIn, CurrencyManager.Instance!.GetXPGapForLevel(2));
        Assert.DoesNotContain(game.Player.LogLines, line => line.Level >= LogLevel.Error);
    }

    private sealed class Server(HttpStatusCode status, string body) : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
            Task.FromResult(new HttpResponseMessage(status) { Content = new StringContent(body) });
    }
}
