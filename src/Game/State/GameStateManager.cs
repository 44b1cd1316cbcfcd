using System.Collections;

namespace Nimbara.StateManagement;

/// <summary>
/// Holds the player's progress: one record for each feature, which reads, changes and saves it. Until the game has
/// started, there are none.
/// </summary>
public sealed partial class GameStateManager : Singleton<GameStateManager>
{
    private const string LogTag = "<color=#00FF00>[GameInit.StateLoad]</color>";

    private readonly GameRecord<StoryState, V1.Story> story = new("the story");
    private readonly GameRecord<TutorialState, V1.Tutorial> tutorial = new("the tutorial");
    private readonly GameRecord<MergeGridState, V1.MergeGrid> mergeGrid = new("the board");
    private readonly GameRecord<ItemProgressionState, V1.ItemProgression> itemProgression = new("what you have found");
    private readonly GameRecord<MergeTasksState, V1.MergeTasks> mergeTasks = new("the tasks");
    private readonly GameRecord<CurrencyState, V1.Currency> currency = new("your wallet and level");
    private readonly GameRecord<ItemStorageState, V1.ItemStorage> itemStorage = new("the storage");
    private readonly GameRecord<CreaturesState, V1.PlayerCreaturesState> creatures = new("the giants you have met");
    private readonly GameRecord<RewardsState, V1.Rewards> rewards = new("your gifts");
    private readonly GameRecord<ShopState, V1.Shop> shop = new("the shop");
    private readonly GameRecord<SecondaryObjectiveState, V1.SecondaryObjective> secondaryObjective = new("the side tasks");
    private readonly GameRecord<TetherState, V1.Tethers> tethers = new("what you left on the map");
    private readonly GameRecord<PlayerOptions, V1.PlayerOptions> playerOptions = new("your options");
    private readonly GameRecord<LeaderboardsState, V1.LeaderboardState> leaderboards = new("the leaderboards");
    private readonly GameRecord<AchievementsState, V1.AchievementsState> achievements = new("your achievements");

    public GameStateManager() => Records =
    [
        story, tutorial, mergeGrid, itemProgression, mergeTasks, currency, itemStorage, creatures,
        rewards, shop, secondaryObjective, tethers, playerOptions, leaderboards, achievements,
    ];

    /// <summary>All fifteen, in the order in which they are loaded.</summary>
    internal IReadOnlyList<GameRecord> Records { get; }

    /// <summary>Where the records are kept in the cloud.</summary>
    public List<CloudStateRepository> RemoteSaveRepositories { get; init; } = [];

    /// <summary>Where the records are kept on the device.</summary>
    public List<AStateRepository> LocalSaveRepositories { get; init; } = [];

    /// <summary>No progress was found at the start, or the player gave it up for a new game.</summary>
    public bool IsNewGame { get; internal set; }

    /// <summary>What was damaged and began anew at the start, in the player's words.</summary>
    public IReadOnlyList<string> Lost { get; internal set; } = [];

    /// <summary>
    /// Whether there is something to lose: the player has handed in an order, or was paid for a mission after the first,
    /// or knows a creature.
    /// </summary>
    internal bool ShowsProgress => CurrencyState is { Xp: > 0 } or { Level: > 1 } || HasBeenPaid;

    private bool HasBeenPaid => StoryState.missions.Count(static mission => mission.AreRewardsClaimed) > 1
        || CreaturesState.Creatures.Values.Any(static creature => creature.IsCreatureEnabled);

    /// <summary>Blank records that no game with this progress can have: their files were lost or emptied.</summary>
    internal IEnumerable<GameRecord> Missing => ((GameRecord[])[story, mergeGrid, currency, itemStorage, shop, rewards])
        // The last one is blank until the player has been paid.
        .Where(record => record.WasBlank && (record == rewards ? HasBeenPaid : ShowsProgress));

    public StoryState StoryState { get => story.Current!; set => story.Current = value; }
    public TutorialState TutorialState { get => tutorial.Current!; set => tutorial.Current = value; }
    public MergeGridState MergeGridState { get => mergeGrid.Current!; set => mergeGrid.Current = value; }
    public ItemProgressionState ItemProgressionState { get => itemProgression.Current!; set => itemProgression.Current = value; }
    public MergeTasksState MergeTasksState { get => mergeTasks.Current!; set => mergeTasks.Current = value; }
    public CurrencyState CurrencyState { get => currency.Current!; set => currency.Current = value; }
    public ItemStorageState ItemStorageState { get => itemStorage.Current!; set => itemStorage.Current = value; }
    public CreaturesState CreaturesState { get => creatures.Current!; set => creatures.Current = value; }
    public RewardsState RewardsState { get => rewards.Current!; set => rewards.Current = value; }
    public ShopState ShopState { get => shop.Current!; set => shop.Current = value; }
    public SecondaryObjectiveState SecondaryObjectiveState { get => secondaryObjective.Current!; set => secondaryObjective.Current = value; }
    public TetherState TetherState { get => tethers.Current!; set => tethers.Current = value; }
    public PlayerOptions PlayerOptions { get => playerOptions.Current!; set => playerOptions.Current = value; }
    public LeaderboardsState LeaderboardsState { get => leaderboards.Current!; set => leaderboards.Current = value; }
    public AchievementsState AchievementsState { get => achievements.Current!; set => achievements.Current = value; }

    /// <summary>Builds the serializers early: the records are loaded right after the first picture.</summary>
    protected override void OnCreated()
    {
        base.OnCreated();
        Task.Run(async () =>
        {
            foreach (var repository in LocalSaveRepositories)
            {
                foreach (var record in Records)
                    await record.Rehearse(repository).ConfigureAwait(false);
            }
        });
    }

    /// <summary>Puts the records of a new game in place of all others, without saving them.</summary>
    public void NewState()
    {
        foreach (var record in Records)
            record.Renew();
    }

    /// <summary>Starts a new game in place of the stored one, and keeps copies of that if there was progress.</summary>
    public IEnumerator LoadNewGame()
    {
        // Developers may begin anew before anything is loaded.
        if (story.Current is null || ShowsProgress)
            yield return StoreService.Instance!.KeepCopies(Records.Select(static record => record.Key));
        NewState();
        IsNewGame = true;
        yield return TryToWriteAll();
        Log.Info($"{LogTag} Loaded new game state");
    }

    public Task SaveAll() => Task.WhenAll(Records.Select(record => record.State.Save()));

    /// <summary>Saves all records also while the store is closed to the features.</summary>
    private Task WriteAll() => Task.WhenAll(Records.Select(record => StoreService.Instance!.Enqueue(record.ToMessage(), record.Key)));

    /// <summary>Where nothing can be saved, the player is told so and plays all the same.</summary>
    private async Task TryToWriteAll() => await WriteAll().ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);

    /// <summary>The play simulator stops saving, so that its games do not replace the player's.</summary>
    public void SetSavingToRemoteRepositoriesAllowed(bool isAllowed)
    {
        RemoteSaveRepositories.ForEach(repository => repository.SetSavingAllowed(isAllowed));
        StoreService.Instance?.SetSavingAllowed(RepositoryType.Remote, isAllowed);
    }

    /// <inheritdoc cref="SetSavingToRemoteRepositoriesAllowed"/>
    public void SetSavingToLocalRepositoriesAllowed(bool isAllowed)
    {
        LocalSaveRepositories.ForEach(repository => repository.SetSavingAllowed(isAllowed));
        StoreService.Instance?.SetSavingAllowed(RepositoryType.Local, isAllowed);
    }
}
