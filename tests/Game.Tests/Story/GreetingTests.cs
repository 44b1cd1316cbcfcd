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
        Answer(player, NameQuestion);
        player.Pass(1);
        player.Type("Bea <b>Brave</b>");
        player.Tap("That’s me");
        player.Until(() => player.Sees(Welcome("Bea <\u2060b>Brave<\u2060/b>")));

        foreach (var question in Greeting.SkipWhile(static message => message != NameQuestion).Skip(1).Where(static message => message.messageResponseData.Responses.Count > 0))
            Answer(player, question);
        ReadUntil(player, "Continue");
        player.Tap("Continue");
        ReadUntil(player, FirstWords(2));
        ReadUntil(player, "Continue");
        player.Tap("Continue");
        player.Until(() => player.Sees("Go Merge!"));
        Assert.True(player.Sees($"2/{AuthoredContent.Instance!.Story.Story.Chapters[0].Missions.Count}"));
        player.Tap("Go Merge!");
        player.Pass(1);
        Assert.True(player.Sees(Price) && player.Sees("Map"));
        Assert.False(player.Sees("Settings"));
    }

    /// <summary>A name has to be checked by the servers. Nobody calls the new one by the number that their account has got.</summary>
    [Fact]
    public void WithoutANetworkTheNewOneGoesOnWithoutAName()
    {
        using var game = Open();
        var player = game.Player;
        ReadUntil(player, NameQuestion.messageResponseData.Responses[0]);
        player.Phone.IsOnline = false;
        player.Tap(NameQuestion.messageResponseData.Responses[0]);
        player.Pass(1);
        player.Type("Bea");
        player.Tap("That’s me");
        player.Until(() => player.Find("Close") is not null);
        player.Tap("Close");
        player.Until(() => player.Sees(Welcome("New Recruit")));
    }

    /// <summary>Whoever leaves in the middle of a conversation hears it from its beginning, and none twice that had ended.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void AClosedProgramCutsNobodyShort(int skipped)
    {
        using (var game = Open())
        {
            for (var i = 0; i < skipped; i++)
                game.SkipConversation();
            game.Player.Pass(1.5);
            game.Player.Close();
        }

        using var again = Open();
        again.Player.Until(() => again.Player.Sees(skipped < 2 ? FirstWords(skipped + 1) : Price));
        Assert.Equal(skipped < 2, again.Player.Sees("Skip"));
        Assert.Equal(skipped == 0 ? "C001_M01" : "C001_M02", GameStateManager.Instance!.StoryState.currentMissionID);
    }

    /// <summary>What the first mission with a price has earned, as the board tells it.</summary>
    private static string Price => $"0 of {GameHarness.Mission(2).Requirement.Value}";

    private static List<MessageData> Greeting => GameHarness.Mission(1).IntroCutscene!.Exposition;

    private static MessageData NameQuestion => Greeting.Find(static message => message.messageResponseData.PopupOnResponse.Length > 0)!;

    private static string Welcome(string name) => Greeting.Find(static message => message.Message.Contains("{name}"))!.Message.Replace("{name}", name);

    private static string FirstWords(int mission) => GameHarness.FirstWords(GameHarness.Mission(mission).IntroCutscene);

    private static void Answer(HeadlessPlayer player, MessageData question)
    {
        var answer = question.messageResponseData.Responses[^1];
        ReadUntil(player, answer);
        player.Tap(answer);
        player.Pass(3);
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
