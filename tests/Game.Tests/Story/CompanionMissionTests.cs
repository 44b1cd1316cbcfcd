using Nimbara.Game.Tests.Merge;

namespace Nimbara.Game.Tests.Story;

/// <summary>Somebody wants buns, and the player has some on the board.</summary>
public sealed class CompanionMissionTests : IDisposable
{
    private readonly PlayedBoard board = new();
    private readonly List<RewardEvent> paid = [];

    public CompanionMissionTests() => EventManager.SubscribeEventListener<RewardEvent>(paid.Add);

    private HeadlessPlayer Player => board.Player;

    private static CompanionMissionState State => GameStateManager.Instance!.StoryState.companionMission;

    private static Element Widget => Scenes.Get<StoryManager>()!.CompanionMissionView!.Element;

    private int ItemsOnBoard => board.Board.MergeGrid.Tiles.Cast<TileController>().Count(static tile => !tile.IsEmpty);

    public void Dispose() => board.Dispose();

    [Fact]
    public void ItTakesWhatIsAskedForAndThanksOnce()
    {
        var (mission, next) = (AuthoredContent.Instance!.Story.CompanionMissions.Missions[0], AuthoredContent.Instance.Story.CompanionMissions.Missions[1]);
        var (item, count) = mission.CompanionMissionRequirements[0];
        board.Clear();
        Add(mission.MissionID);
        Add(next.MissionID);
        // Another mission of the story gives them again after an update.
        Add(mission.MissionID);
        Add(next.MissionID);
        Player.Until(() => Player.Sees(GameHarness.FirstWords(mission.IntroCutscene)));
        Assert.Equal((mission.MissionID, StoryStateEnum.NEW), (State.MissionID, State.Status));
        board.Game.SkipConversation();
        Player.Pass(1);
        Assert.True(Player.Sees($"0/{count}") && Player.Sees($"x{mission.Rewards.MissionRewards[0].RewardValueInt}"));

        HandIn($"{item.MergeTreeID}_{item.Level - 1}");
        Assert.Equal((1, 0), (ItemsOnBoard, State.CollectedItemCount));
        for (var i = 1; i <= count; i++)
            HandIn(item.ItemID);
        Assert.Equal((1, count), (ItemsOnBoard, State.CollectedItemCount));
        HandIn(item.ItemID);
        Assert.Equal((2, count), (ItemsOnBoard, State.CollectedItemCount));

        Player.Tap(Widget);
        Player.Pass(1);
        Assert.True(Player.Sees(mission.MissionName) && Player.Sees("MISSION COMPLETED!") && Player.Sees(mission.HostCharacter!.DisplayName));
        Player.Tap("Complete");
        Player.Pass(1);
        Assert.Single(paid);
        while (Player.Sees("Thank you"))
        {
            Player.Tap("Thank you");
            Player.Pass(2);
        }

        Player.Until(() => Player.Sees(GameHarness.FirstWords(mission.OutroCutscene)));
        board.Game.SkipConversation();
        Player.Until(() => Player.Sees(GameHarness.FirstWords(next.IntroCutscene)));
        board.Game.SkipConversation();
        Player.Pass(1);
        Assert.Equal((next.MissionID, StoryStateEnum.IN_PROGRESS, 0), (State.MissionID, State.Status, State.CollectedItemCount));
        Assert.True(Player.Sees($"0/{next.CompanionMissionRequirements[0].Count}"));
        Assert.Empty(State.CompanionMissionQueue);
        Assert.Single(paid);
    }

    /// <summary>What a mission of the story gives is kept at once, and begins when the next one has had its say.</summary>
    [Fact]
    public void ItWaitsForTheStory()
    {
        var story = GameStateManager.Instance!.StoryState;
        Assert.True(story.TryFindMission(story.currentMissionID, out var mission));
        mission.Status = StoryStateEnum.COMPLETE;
        Add("SIDE_M03");
        Assert.Equal(("", "SIDE_M03"), (State.MissionID, State.CompanionMissionQueue.Peek()));
        EventManager.TriggerEvent(new CoreMissionIntroCompleteEvent(new MissionModel()));
        Assert.Equal("SIDE_M03", State.MissionID);
    }

    [Fact]
    public void AnUnknownOneStopsNobodyAndARemovedOneMakesRoom()
    {
        State.CompanionMissionQueue.Enqueue("SIDE_M99");
        Add("SIDE_M01");
        Assert.Equal("SIDE_M01", State.MissionID);
        EventManager.TriggerEvent(new RemoveCompanionMissionEvent());
        Assert.Equal("", State.MissionID);
        Assert.False(Widget.Active);
        Add("SIDE_M04");
        Assert.Equal("SIDE_M04", State.MissionID);
    }

    private void HandIn(string item)
    {
        var tile = board.Put(item, 3, 4);
        Player.Pass(0.5);
        Player.Drag(PlayedBoard.PlaceOf(tile), new Vector2(Widget.Position.X, Widget.Position.Y), 0.4);
        Player.Pass(1);
    }

    private static void Add(string mission) => EventManager.TriggerEvent(new AddCompanionMissionEvent(mission));
}
