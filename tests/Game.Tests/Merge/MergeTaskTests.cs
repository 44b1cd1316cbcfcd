namespace Nimbara.Game.Tests.Merge;

public sealed class MergeTaskTests : IDisposable
{
    private readonly DirectoryInfo dataFolder = Directory.CreateTempSubdirectory("nimbara-tasks-");
    private BoardGame game;

    public MergeTaskTests()
    {
        game = Open();
        game.ClearBoard();
        game.Put("toolbox_4", 0, 0);
        EventManager.TriggerEvent(new MergeGridUpdateRequestEvent());
    }

    private IEnumerable<bool> Ready => game.Tasks.ActiveTasks.Select(task => task.CanBeCompleted());

    public void Dispose()
    {
        game.Dispose();
        dataFolder.Delete(recursive: true);
    }

    [Fact]
    public void ATaskNeedsEachOfItsItemsAndTwoTasksShareThem()
    {
        Start(new MissionModel { TaskQueueSize = 2, TaskOverrides = [Ask(5, "tea_2", "tea_2"), Ask(3, "tea_2")] });
        game.Put("tea_2", 3, 3);
        game.Put("tea_2", 4, 3, TileStatus.LOCKED);
        Update();
        Assert.Equal([false, true], Ready);

        game.Put("tea_2", 5, 5);
        Update();
        Assert.Equal([true, true], Ready);

        game.Tasks.ClaimAnyCompletedTask(out var claimed);
        Assert.True(claimed);
        Assert.Equal(5, game.Wallet.GetBalance(CurrencyType.COMMON));
        Assert.False(Ready.First());
        Assert.Equal(0, game.Grid.GetAmountOfItemOnGrid(game.Item("tea_2")));
    }

    [Fact]
    public void WhatAReadyTaskAsksForIsMarkedSoThoughAnotherWaitsForMore()
    {
        var marks = new Dictionary<string, bool>();
        EventManager.SubscribeEventListener<UpdateTaskItemsOnGrid>(e => marks = e.RequiredItemStatus);
        Start(new MissionModel { TaskQueueSize = 2, TaskOverrides = [Ask(3, "tea_2"), Ask(5, "tea_2", "tea_3")] });
        game.Put("tea_2", 3, 3);
        Update();
        game.Player.Frame();
        Assert.Equal([true, false], Ready);
        Assert.Equal((true, false), (marks["tea_2"], marks["tea_3"]));
    }

    /// <summary>Collecting what a task asks for must not leave the task ready.</summary>
    [Fact]
    public void NothingIsPaidForItemsThatAreGone()
    {
        Start(new MissionModel { TaskQueueSize = 1, TaskOverrides = [Ask(40, "beacon_6")] });
        var lighthouse = game.Put("beacon_6", 3, 3);
        Update();
        Assert.Equal([true], Ready);

        var (task, crystals) = (game.Tasks.ActiveTasks[0], game.Wallet.GetBalance(CurrencyType.PREMIUM));
        game.Tap(lighthouse);
        game.Tap(lighthouse);
        Assert.Equal([false], Ready);
        lighthouse.SetItem(game.Item("beacon_6"));
        Update();
        lighthouse.Item.Clear(true);
        task.OnComplete();
        Assert.Equal((crystals + 2, 0), (game.Wallet.GetBalance(CurrencyType.PREMIUM), game.Wallet.GetBalance(CurrencyType.COMMON)));
    }

    [Fact]
    public void WhatAnAdFreesFromItsBubbleCountsAtOnce()
    {
        Start(new MissionModel { TaskQueueSize = 1, TaskOverrides = [Ask(5, "tea_2")] });
        var bubble = game.Put("tea_2", 3, 3, state: new ItemState { IsBubble = true });
        EventManager.TriggerEvent(new MergeItemInfoActionEvent(bubble.Item, MergeItemInfoActionEvent.EventType.Ad));
        Assert.Equal([false], Ready);
        EventManager.TriggerEvent(new FinishSpeedupOrDecodeEvent());
        Assert.Equal([true], Ready);
    }

    [Theory]
    [InlineData(3, 3, 3)]
    [InlineData(1, 3, 2)]
    [InlineData(-1, 4, 4)]
    public void AMissionsOwnTasksComeFirstAndCount(int limit, int queueSize, int tasks)
    {
        Start(new MissionModel { TaskQueueSize = queueSize, TaskGenerationLimit = limit, TaskOverrides = [Ask(5, "tea_2"), Ask(3, "tea_3")] });
        Assert.Equal(tasks, game.Tasks.ActiveTasks.Count);
        Assert.Equal(["tea_2", "tea_3"], game.Tasks.ActiveTasks.Take(2).Select(task => task.TaskState.Items[0].ItemId));
    }

    /// <summary>While the last mission's tasks still fill the queue, they wait.</summary>
    [Fact]
    public void AMissionsOwnTasksAreNotForgottenWhenTheGameIsClosed()
    {
        Start(new MissionModel { TaskQueueSize = 1, TaskOverrides = [Ask(5, "tea_2"), Ask(5, "tea_4")] });
        Start(new MissionModel { TaskQueueSize = 1, TaskOverrides = [Ask(5, "tea_3")] });
        game.Dispose();
        game = Open();
        Assert.Equal(["tea_3"], GameStateManager.Instance!.MergeTasksState.TaskOverrides.Select(static task => task.Items[0].ItemId));
    }

    [Fact]
    public void TasksAskForWhatThePlayersGeneratorsGiveAndPayForIt()
    {
        Start(new MissionModel { TaskQueueSize = 200, TaskGenerationLimit = -1 });
        Assert.Equal(200, game.Tasks.ActiveTasks.Count);
        Assert.All(game.Tasks.ActiveTasks, task =>
        {
            Assert.InRange(task.RequiredItems.Count, 1, 3);
            Assert.All(task.RequiredItems, item => Assert.Contains(item.MergeTreeID, new[] { "beacon", "gauge" }));
            Assert.Equal(task.RequiredItems.Sum(item => item.TaskReward), task.TaskState.TaskRewards.Single().RewardValueInt);
        });
    }

    /// <summary>Each range of worth is used before any comes again.</summary>
    [Fact]
    public void SmallAndLargeTasksTakeTurns()
    {
        var generator = new MergeTaskGenerator(game.Board.Model.MergeTreeModelList);
        generator.Configure(null, [new(2, 2), new(60, 60)]);
        for (var pair = 0; pair < 10; pair++)
        {
            var pays = Enumerable.Range(0, 2)
                .Select(_ => generator.Generate(game.Grid, [], [], RewardType.COMMON)!.TaskRewards[0].RewardValueInt)
                .Order().ToArray();
            Assert.True(pays[0] < 5 && pays[1] > 15, string.Join(' ', pays));
        }
    }

    [Fact]
    public void AfterTheStoryTasksPayInAnotherCurrency()
    {
        var authored = Ask(5, "tea_2");
        Start(new MissionModel { TaskQueueSize = 1, TaskOverrides = [authored, Ask(3, "tea_3")] });
        EventManager.TriggerEvent(new CoreSetEndOfContentReachedEvent(true));
        Assert.Equal(RewardType.COMMON, authored.TaskRewards[0].RewardType);

        game.Put("tea_2", 3, 3);
        Update();
        game.Tasks.ClaimAnyCompletedTask(out _);
        Assert.Equal((5, 0), (game.Wallet.GetBalance(CurrencyType.ALTERNATE), game.Wallet.GetBalance(CurrencyType.COMMON)));
        Assert.Equal(4, game.Tasks.ActiveTasks.Count);
        Assert.All(game.Tasks.ActiveTasks, task => Assert.Equal(RewardType.ALTERNATE, task.TaskState.TaskRewards[0].RewardType));
    }

    [Fact]
    public void SavedTasksThatNobodyCanClaimMakeRoom()
    {
        Start(new MissionModel { TaskQueueSize = 3, TaskOverrides = [Ask(5, "tea_2"), Ask(5, "teapots"), new MergeTaskState { Items = [new() { ItemId = "tea_3" }] }] });
        game.Dispose();
        game = Open();
        Assert.Equal("tea_2", Assert.Single(game.Tasks.ActiveTasks).TaskState.Items[0].ItemId);

        EventManager.TriggerEvent(new CoreMissionStartedEvent(
            new MissionModel { Requirement = new(CurrencyType.COMMON, 1), TaskGenerationLimit = -1 }, new MissionState { Status = StoryStateEnum.IN_PROGRESS }));
        Assert.Equal(3, game.Tasks.ActiveTasks.Count);
    }

    private static MergeTaskState Ask(int pay, params string[] items) => new()
    {
        Items = [.. items.Select(item => new MergeTaskItemState { ItemId = item })],
        TaskRewards = [new Reward(RewardType.COMMON, pay)],
    };

    private static void Start(MissionModel mission) => EventManager.TriggerEvent(new CoreMissionStartedEvent(
        new MissionModel
        {
            Requirement = new CurrencyAmount(CurrencyType.COMMON, 1000), TaskQueueSize = mission.TaskQueueSize,
            TaskGenerationLimit = mission.TaskGenerationLimit, TaskOverrides = mission.TaskOverrides,
        },
        new MissionState { Status = StoryStateEnum.NEW }));

    private static void Update() => EventManager.TriggerEvent(new MergeGridUpdateRequestEvent());

    private BoardGame Open() => new(new HeadlessOptions { DataFolder = dataFolder.FullName });
}
