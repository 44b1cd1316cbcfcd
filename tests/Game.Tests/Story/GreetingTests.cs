namespace Nimbara.Game.Tests.Story;

/// <summary>The first words of the office to a new agent.</summary>
public sealed class GreetingTests : IDisposable
{
    private readonly DirectoryInfo dataFolder = Directory.CreateTempSubdirectory("nimbara-greeting-");

    public void Dispose() => dataFolder.Delete(recursive: true);

    [Fact]
    public void TheNewOneIsAskedForTheirNameAndCalledByIt()
    {
        using var game = Open();
        var player = game.Player;
        ReadUntil(player, "My name is …");
        player.Tap("My name is …");
        player.Pass(1);
        player.Type("Bea <b>Brave</b>");
        player.Tap("That’s me");
        player.Until(() => player.Sees("Bea <\u2060b>Brave<\u2060/b>! That will look splendid. Number nine, next to the stove."));

        ReadUntil(player, "Whose coat is this?");
        player.Tap("Whose coat is this?");
        player.Pass(3);
        ReadUntil(player, "Continue");
        player.Tap("Continue");
        ReadUntil(player, "The pier has gone dark.");
        ReadUntil(player, "Continue");
        player.Tap("Continue");
        player.Until(() => player.Sees("Go Merge!"));
        Assert.True(player.Sees("2/12"));
        player.Tap("Go Merge!");
        player.Pass(1);
        Assert.True(player.Sees("0 of 30") && player.Sees("Map"));
        Assert.False(player.Sees("Settings"));
    }

    /// <summary>A name has to be checked by the servers. Nobody calls the new one by the number that their account has got.</summary>
    [Fact]
    public void WithoutANetworkTheNewOneGoesOnWithoutAName()
    {
        using var game = Open();
        var player = game.Player;
        ReadUntil(player, "My name is …");
        player.Phone.IsOnline = false;
        player.Tap("My name is …");
        player.Pass(1);
        player.Type("Bea");
        player.Tap("That’s me");
        player.Until(() => player.Find("Close") is not null);
        player.Tap("Close");
        player.Until(() => player.Sees("New Recruit! That will look splendid. Number nine, next to the stove."));
    }

    /// <summary>Whoever leaves in the middle of a conversation hears it from its beginning, and none twice that had ended.</summary>
    [Theory]
    [InlineData(0, "New agent! Are you at the door? It sticks. Push like you mean it.")]
    [InlineData(1, "The pier has gone dark.")]
    [InlineData(2, "0 of 30")]
    public void AClosedProgramCutsNobodyShort(int skipped, string expected)
    {
        using (var game = Open())
        {
            for (var i = 0; i < skipped; i++)
                game.SkipConversation();
            game.Player.Pass(1.5);
            game.Player.Close();
        }

        using var again = Open();
        again.Player.Until(() => again.Player.Sees(expected));
        Assert.Equal(skipped < 2, again.Player.Sees("Skip"));
        Assert.Equal(skipped == 0 ? "C001_M01" : "C001_M02", GameStateManager.Instance!.StoryState.currentMissionID);
    }

    private static void ReadUntil(HeadlessPlayer player, string text)
    {
        for (var i = 0; i < 20 && !player.Sees(text); i++)
        {
            if (player.Sees("Next"))
                player.Tap("Next");
            player.Pass(2);
        }

        Assert.True(player.Sees(text), player.Read());
    }

    private GameHarness Open()
    {
        var game = new GameHarness(new HeadlessOptions { DataFolder = dataFolder.FullName });
        game.Player.Phone.Permissions.Decide(Permissions.FineLocation, PermissionAnswer.Granted);
        game.Start();
        game.BeginToPlay();
        return game;
    }
}
