namespace Nimbara.Game.Tests.Story;

public sealed class NewsSelectionTests
{
    [Fact]
    public void ABrokenStoryKeepsNoOtherAway()
    {
        using var game = new GameHarness();
        game.Cloud.RemoteConfig.Publish("News_Config", """
            { "News": [
              null, { "Enabled": true, "ButtonText": "Nameless" }, { "Id": "off", "ButtonText": "Off" },
              { "Enabled": true, "Id": "whales", "ActionOption": "WHALE" }, { "Enabled": true, "Id": "late", "StartDateUtc": "soon" },
              { "Enabled": true, "Id": "kites", "ButtonText": "Fly" }] }
            """);
        game.Player.Phone.Permissions.Decide(Permissions.FineLocation, PermissionAnswer.Granted);
        game.Start();
        game.BeginToPlay();
        game.Player.Until(() => game.Player.Sees("Fly"));
        Assert.False(game.Player.Sees("Nameless") || game.Player.Sees("Off"));
        Assert.DoesNotContain(game.Player.LogLines, static line => line.Level == LogLevel.Exception);
    }
}
