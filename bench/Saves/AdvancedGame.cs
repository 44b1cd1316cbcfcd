namespace Nimbara.Bench.Saves;

/// <summary>The records of a player after months of play, in a real data folder.</summary>
internal sealed class AdvancedGame : IDisposable
{
    private static readonly DateTime start = new(2026, 6, 1, 12, 0, 0);

    private readonly HeadlessPlayer player;

    public AdvancedGame(string? dataFolder = null)
    {
        player = new HeadlessPlayer(new HeadlessOptions { DataFolder = dataFolder });
        var device = new LocalStorageStateRepository { RepositoryType = RepositoryType.Local };
        Scenes.Spawn(new SceneObject("Game") { Components = { Store, Manager, device } });
        Store.Initialize([device]);
    }

    public Store.StoreService Store { get; } = new();

    public GameStateManager Manager { get; } = new();

    public void Dispose() => player.Dispose();

    public void Frame() => player.Frame();

    /// <summary>Recreates all records, with different values at the beginning and end of each in every generation.</summary>
    public void Fill(int generation)
    {
        Manager.NewState();
        Manager.StoryState = new()
        {
            currentChapterID = "C002",
            currentMissionID = $"C002_M{generation}",
            missions = Many(12, i => new MissionState { MissionID = $"C002_M{i}", Status = StoryStateEnum.COMPLETE, AreRewardsClaimed = i < 11 }),
            companionMission = { MissionID = "P004", CollectedItemCount = generation },
        };
        Manager.TutorialState.Sequences = Many(22, i => new TutorialSequenceState((TutorialSequenceID)(i + 1), true, generation, false));
        Manager.MergeGridState.col = Many(7, x => new Col
        {
            Row = Many(9, y => new TileState { Item = Item(generation, new(x, y)), TileStatus = (TileStatus)(y % 3) }),
        });
        Manager.ItemProgressionState.itemProgression = [new($"tree{generation}", 1), .. Many(92, i => new ItemID($"tree{i / 6}", i % 6 + 1)), new("last", generation)];
        Manager.MergeTasksState.ActiveTasks = Many(4, i => new MergeTaskState
        {
            Items = Many(3, item => new MergeTaskItemState { ItemId = $"tree{item}_{generation}" }),
            TaskRewards = [new Reward(RewardType.COMMON, generation, "")],
            GeneratorsUsed = ["workshop", "harbour", "garden"],
        });
        Manager.CurrencyState = new() { Common = generation, Premium = 12, Energy = 80, Xp = 5000, Level = 21, EnergyRegenOp = Timer(generation), Alternate = generation };
        Manager.ItemStorageState = new() { storageCapacity = generation, storedItems = Many(12, i => Item(generation, default)) };
        Manager.CreaturesState = new()
        {
            Creatures = Many(14, i => i).ToDictionary(i => (CreatureType)(i + 1), i => new CreatureSavedData
            {
                ResearchScore = generation, DiscoveredTimestamp = start, UnlockedCreatureTraits = ["wings", "song", "smile"], LevelsToClaim = [1, 2],
            }),
            CreatureWellness = Many(200, i => new CreatureWellnessState { CreatureGUID = new(5171UL << 40, CreatureType.ORCA, i), TimeHealed = start, CreatureHealth = new(generation, 2, true) }),
            LastResearchTimeStamp = start.AddSeconds(generation),
        };
        Manager.RewardsState = new()
        {
            GiftStack = Many(10, i => new ItemID("chest", generation)),
            Upgrades = Enum.GetValues<UpgradeId>().ToDictionary(id => id, id => true),
            UnclaimedLevels = generation,
        };
        Manager.ShopState.Groups = Many(6, group => new ShopGroupState
        {
            groupShopID = new($"group{group}", ""),
            refreshTimerState = Timer(generation),
            items = Many(8, i => i).ToDictionary(i => $"item{i}", i => new ShopItemState { itemShopID = new($"group{group}", $"item{i}"), remainingItems = generation }),
            RefreshCounter = generation,
        });
        Manager.SecondaryObjectiveState = new() { CurrentObjectiveID = $"merge_{generation}", CompletedObjectiveIDs = [.. Many(30, i => $"objective{i}"), $"last{generation}"] };
        Manager.TetherState = new()
        {
            tetherData = Many(40, i => new TetherData
            {
                TetherType = TetherType.Harvest,
                TetherState = TetherController.TetherProgressionState.IN_PROGRESS,
                Location = new PlayableLocation { name = $"Pier {i}", lat = 53.5 + i * 0.001, lng = 9.9, s2id = 5171UL << 40 },
                TetherTaskOpState = Timer(generation),
                Rewards = [new("beacon", 1), new("boots", 2)],
                AttachedItem = new() { TetherItemID = "kite", UsesRemaining = generation },
            }),
            TetherItemInventory = [new() { TetherItemID = "anchor", UsesRemaining = generation }],
        };
        Manager.PlayerOptions = new() { PlayerName = $"Ada {generation}", CUID = "6f1c2a0e-4a43-4f5e-9d57-0a2f0c1b7e11", DailyAdViews = generation };
        Manager.LeaderboardsState.Leaderboards[LeaderboardId.END_GAME] = new() { LeaderboardGroupId = $"group{generation}", LeaderboardCycleId = $"cycle{generation}" };
        Manager.AchievementsState.Achievements = Many(40, i => $"achievement{i}_{generation}").ToDictionary(id => id, id => new AchievementState { AchievementId = id });
    }

    private static ItemState Item(int generation, Vector2Int position) => new()
    {
        MergeTreeId = "workshop", Level = 4, Position = position, ProductionItemsCount = generation,
        ItemGenOp = Timer(generation), AutoItemGenOp = new(), BubbleBurstOp = new(),
    };

    private static OperationState Timer(int generation) => new($"timer{generation}", start, generation, recurring: true);

    private static List<T> Many<T>(int count, Func<int, T> make) => [.. Enumerable.Range(0, count).Select(make)];
}
