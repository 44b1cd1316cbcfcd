namespace Nimbara.Game.Tests.Merge;

/// <summary>The merge board with all that lives on it, on the real content and with a real saved game, and nothing else.</summary>
internal sealed class BoardGame : IDisposable
{
    private readonly MergeGridManager manager;

    public BoardGame(HeadlessOptions? options = null)
    {
        Player = new HeadlessPlayer(options);
        EventManager.ClearAllEvents();

        var device = new LocalStorageStateRepository { RepositoryType = RepositoryType.Local };
        var store = new StoreService();
        var scheduler = new InitOperationScheduler();
        var wallet = new InitCurrencyManager { Dependencies = { scheduler } };
        State = new GameStateManager { LocalSaveRepositories = { device } };
        Scenes.Spawn(new SceneObject("Services") { Components = { device, store, State } });
        store.Initialize([device]);
        foreach (var record in State.Records)
        {
            record.Load(store).GetAwaiter().GetResult();
            record.TakeLoaded();
        }

        State.IsNewGame = State.MergeGridState.col.Count == 0;
        Scenes.Spawn(new SceneObject("Start") { Components = { scheduler, wallet } });
        Player.Until(() => wallet.Status == Trelvane.Initialization.StepStatus.COMPLETE);

        Storage = new ItemStorageManager();
        Tasks = new MergeTaskManager();
        Rewards = new RewardManager();
        Story = new StoryManager();
        LevelBadge = new XPPopupTrigger();
        manager = new MergeGridManager { ItemStorageManager = Storage, MergeTaskManager = Tasks };
        Scenes.Spawn(new SceneObject("Game")
        {
            Components = { manager, Storage, Tasks, Rewards, Story, new WelliesManager(), new ShopManager(), LevelBadge },
        });
        manager.Initialize();
        // The player looks at the board, so it tells itself.
        EventManager.TriggerEvent(new MergeGridUpdateRequestEvent());
    }

    public HeadlessPlayer Player { get; }

    public GameStateManager State { get; }

    public ItemStorageManager Storage { get; }

    public MergeTaskManager Tasks { get; }

    public RewardManager Rewards { get; }

    public StoryManager Story { get; }

    public XPPopupTrigger LevelBadge { get; }

    public MergeGridController Board => manager.GetMergeGridControllers[0];

    public MergeGrid Grid => Board.MergeGrid;

    public CurrencyManager Wallet => CurrencyManager.Instance!;

    /// <summary>What the levels take, as it was authored.</summary>
    public static XPHandler Levels => new(new LevelRewardsModel());

    public ItemModel Item(string id) => Board.Model.MergeTreeModelList.TryGetMergeItem(id, out var item)
        ? item
        : throw new ArgumentException($"There is no {id}.");

    /// <summary>Lets the missions begin, or go on. Whatever is said is read at once.</summary>
    public void TellStory()
    {
        EventManager.SubscribeEventListener<NimbaraMessengerExpositionEvent>(static _ => EventManager.TriggerEvent(new NimbaraMessengerExpositionReadEvent()));
        GameParameters.Instance!.ShowTutorial = false;
        Story.Initialize(State.StoryState);
        EventManager.TriggerEvent(new CoreInitializedEvent(State.IsNewGame));
    }

    /// <summary>An open board with nothing on it.</summary>
    public void ClearBoard()
    {
        foreach (var tile in Grid.Tiles)
        {
            tile.UpdateTileStatus(TileStatus.DEFAULT);
            tile.Item.Clear(resetStartPosition: true);
        }
    }

    public TileController Put(string item, int x, int y, TileStatus status = TileStatus.DEFAULT, ItemState? state = null)
    {
        var tile = Grid.Tiles[x, y];
        tile.UpdateTileStatus(status);
        tile.SetItem(Item(item), state);
        return tile;
    }

    public void Drag(TileController from, TileController to)
    {
        EventManager.TriggerEvent(new MergeItemCollisionEvent(from.Item, to.GridPosition));
        EventManager.TriggerEvent(new MergeItemPointerUpEvent());
    }

    public void Tap(TileController tile) => EventManager.TriggerEvent(new MergeItemTapEvent(tile.Item));

    /// <summary>Lets time pass in one long frame.</summary>
    public void Pass(TimeSpan time)
    {
        Player.SkipTo(new DateTimeOffset(Clock.UtcNow + time));
        Player.Frame();
    }

    /// <summary>Everything that a player would miss if it were not saved, as text.</summary>
    public string Describe() => string.Join('\n',
    [
        .. Grid.Tiles.Cast<TileController>().Select(tile =>
            $"{tile.GridPosition} {tile.TileStatus} {tile.Item.Model} {tile.Item.ProducedItemsCount} {tile.Item.ChestUnlockStatus} {tile.Item.IsBubble}"
            + $" {tile.Item.ItemGenerationOp?.EndTime:s} {tile.Item.BubbleBurstOp?.EndTime:s}"),
        .. Storage.GetStoredItems().Select(item => $"stored {item}"),
        .. Rewards.GetGiftController!.Gifts.Select(gift => $"gift {gift}"),
        .. Tasks.ActiveTasks.Select(task =>
            $"task {string.Join(' ', task.TaskState.Items.Select(item => $"{item.ItemId}:{item.AvailableOnGrid}"))} for {string.Join(' ', task.TaskState.TaskRewards)}"),
        .. Enum.GetValues<CurrencyType>().Select(currency => $"{currency} {Wallet.GetBalance(currency)}"),
        $"level {Wallet.PlayerLevel} {Wallet.PlayerLevelProgress} unclaimed {Rewards.UnclaimedLevels}",
    ]);

    /// <summary>Ends the game as a crash would, once the frame is over and what it saved is written.</summary>
    public void Dispose()
    {
        // No time passes in the last frame, so nothing happens in it that was not there before.
        var frames = 0;
        Player.Until(() => frames++ > 0 && StoreService.Instance!.WhenSaved().IsCompleted, seconds: 0);
        Player.Dispose();
    }
}
