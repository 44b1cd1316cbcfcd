namespace Nimbara.Game.Tests.Startup;

public sealed class StartupTests
{
    [Fact]
    public void ANewPlayerIsAskedForTheLocationAndThenPlays()
    {
        using var game = new GameHarness();
        game.Start();
        game.Player.Until(() => game.Player.Sees("Continue"));
        game.Player.Tap("Continue");
        Assert.Equal(Permissions.FineLocation, game.Player.Phone.Permissions.Asked);

        game.Player.Phone.Permissions.Decide(Permissions.FineLocation, PermissionAnswer.Granted);
        game.EnterMainScene();

        Assert.DoesNotContain(game.Player.LogLines, line => line.Level >= LogLevel.Warning);
    }
}
