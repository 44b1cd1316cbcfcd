namespace Nimbara.Game.Tests.Story;

/// <summary>A new player with the first missions, by what can be seen and tapped.</summary>
public sealed class MissionNoteTests : IDisposable
{
    private readonly GameHarness game = GameHarness.Playing();
    private readonly List<bool> extraButtons = [];

    public MissionNoteTests()
    {
        EventManager.SubscribeEventListener<CoreSetExtraButtonsVisibleEvent>(e => extraButtons.Add(e.IsVisible));
        Player.Pass(1);
    }

    private HeadlessPlayer Player => game.Player;

    public void Dispose() => game.Dispose();

    [Fact]
    public void ACompleteMissionIsPaidForCelebratedAndFollowedByTheNext()
    {
        var (mission, next) = (GameHarness.Mission(2), GameHarness.Mission(3));
        var price = PriceOf(mission);
        Assert.True(Player.Sees($"0 of {price}"));
        Assert.Equal(mission.TaskOverrides.Take(2).SelectMany(task => task.Items).Select(item => item.ItemId), Scenes.Get<MergeTaskManager>()!.ActiveTasks.SelectMany(task => task.RequiredItems).Select(item => item.ItemID));
        Earn(price - 1);
        Assert.True(Player.Sees($"{price - 1} of {price}"));
        Earn(3);
        Player.Tap("Ready!");
        Player.Pass(1);
        Assert.True(Player.Sees(mission.HostCharacter!.DisplayName) && Player.Sees("MISSION COMPLETED!"));

        Player.Tap("Complete");
        game.SkipConversation();
        Player.Pass(1);
        Assert.False(Player.Sees("Skip"));
        Player.Tap("Thank you");
        game.SkipConversation();
        Player.Pass(1);
        Assert.True(Player.Sees(next.MissionName) && Player.Sees($"2/{PriceOf(next)}"));
        Player.Tap("Go Merge!");
        Player.Pass(1);

        Assert.True(Player.Sees($"2 of {PriceOf(next)}"));
        Assert.Equal([false, true, false, true], extraButtons);
        Assert.Single(GameStateManager.Instance!.RewardsState.GiftStack);
        Assert.DoesNotContain(Player.LogLines, line => line.Level >= LogLevel.Warning);
    }

    /// <summary>The mission hides them, and its button leads to the board meanwhile.</summary>
    [Fact]
    public void TheButtonsBesideTheMapStayThere()
    {
        Assert.False(Player.Sees("Settings"));
        Player.Tap("Map");
        Player.Pass(1);
        Assert.True(Player.Sees("Settings"));
    }

    /// <summary>While the tutorial teaches missions, there is no cross: looking round must not take away the only button.</summary>
    [Fact]
    public void WhoLooksAtTheOthersFindsTheWayOut()
    {
        GameParameters.Current.ShowTutorial = true;
        GameStateManager.Instance!.TutorialState.Sequences.Add(new TutorialSequenceState(TutorialSequenceID.MISSION_SEQUENCE, completed: false, 1, isLocked: false));
        Earn(PriceOf(GameHarness.Mission(2)));
        Player.Tap("Ready!");
        Player.Pass(1);
        Player.Tap(Scenes.GetAll<MissionProgressView>()[6].Element);
        Player.Frame();
        Player.Tap("Complete");
        game.SkipConversation();
    }

    /// <summary>The cells show the other missions; what has not begun keeps its words, and cannot be completed.</summary>
    [Fact]
    public void TheOthersOfTheChapterCanBeLookedAt()
    {
        var (past, next) = (GameHarness.Mission(1), GameHarness.Mission(3));
        Earn(PriceOf(GameHarness.Mission(2)) + PriceOf(next));
        Player.Tap("Ready!");
        Player.Pass(1);
        Player.Tap("1");
        Assert.True(Player.Sees(past.MissionName) && Player.Sees(past.HostCharacter!.DisplayName));
        Assert.False(Player.Sees("Complete") || Player.Sees("Go"));

        Player.Tap(Scenes.GetAll<MissionProgressView>()[2].Element);
        Player.Frame();
        Assert.True(Player.Sees(next.MissionName) && Player.Sees($"x{next.Rewards.MissionRewards.First(static reward => reward.IsCurrency).RewardValueInt}"));
        Assert.False(Player.Sees(next.HostCharacter!.DisplayName) || Player.Sees("Complete"));

        Player.Tap("2");
        Assert.True(Player.Sees("Complete"));
        Player.Pass(1);
        Player.Tap(new Vector2(540, 2250));
        Player.Pass(1);
        Assert.False(Player.Sees("Complete"));
        Assert.Equal([false, true], extraButtons);
    }

    /// <summary>Nothing calls for the player any more, and the tasks count on: for the leaderboard, where there is one.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheStoryEndsWithAGoodWordOrACompetition(bool hasLeaderboard)
    {
        game.Cloud.RemoteConfig.Publish("EnableLeaderboard", hasLeaderboard ? "true" : "false");
        SceneLoader.ResetApplication(0);
        Player.Until(() => Scenes.Find(SceneNames.Main) is null);
        game.EnterMainScene();
        Player.Pass(1);
        GameParameters.Current.EnableCutscenes = false;
        var story = Scenes.Get<StoryManager>()!;
        // Nobody goes out to meet the giant.
        GameParameters.Current.ShowCreatureReveal = false;
        Earn(AuthoredContent.Instance!.Story.Story.Chapters.SelectMany(static chapter => chapter.Missions).Sum(PriceOf));
        while (story.HasActiveMission)
            EventManager.TriggerEvent(new CoreCompleteMissionEvent(story.CurrentMissionId));
        Player.Pass(1);
        Assert.False(Player.Sees("Ready!"));
        EventManager.TriggerEvent(new PopupCloseAllPopupsEvent());
        if (hasLeaderboard)
        {
            Player.Pass(1);
            Player.Tap("Mission");
            Player.Until(() => Player.Sees("Your group"));
            Player.Pass(1);
            Player.Tap("Close");
        }
        else
        {
            Player.Until(() => Player.Sees("Congratulations!"));
            Player.Tap("Okay");
        }

        EventManager.TriggerEvent(new CurrencyAddEvent(new CurrencyAmount(CurrencyType.ALTERNATE, 7)));
        Player.Pass(1);
        Assert.True(Player.Sees("7"));
    }

    private static int PriceOf(MissionModel mission) => (int)mission.Requirement.Value;

    private void Earn(int credits)
    {
        EventManager.TriggerEvent(new CurrencyAddEvent(new CurrencyAmount(CurrencyType.COMMON, credits)));
        Player.Pass(1);
    }
}
