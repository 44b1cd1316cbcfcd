namespace Nimbara.Game.Tests.Story;

public sealed class IntroTests
{
    private const string Line = "They say it is only weather.";

    [Fact]
    public void TheOpeningIsWatchedFromTheSettingsAndLeadsBackToTheMap()
    {
        using var game = GameHarness.Playing();
        var player = game.Player;
        player.Tap("Map");
        player.Tap("Settings");
        player.Pass(1);
        player.Drag(new Vector2(540, 500), new Vector2(540, 1200));
        player.Pass(1);
        player.Tap("Watch the opening");

        player.Until(() => player.Sees(Line));
        player.Pass(1);
        Assert.False(player.Sees("Preferences"));
        player.Until(() => !player.Sees(Line), seconds: 20);
        player.Pass(15);

        player.Tap("Settings");
        player.Until(() => player.Sees("Preferences"));
    }
}
