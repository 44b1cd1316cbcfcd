using System.Collections;

namespace Nimbara;

/// <summary>The root of the main scene: brings the features up in their order and tells everybody when they are.</summary>
public sealed class GameManager : Component
{
    /// <summary>A longer frame means that the game is still busy with loading, in seconds.</summary>
    private const float SmoothFrame = 0.2f;

    private readonly Subscriptions subscriptions = new();

    /// <summary>Whether <see cref="CoreInitializedEvent"/> has been raised since the last start.</summary>
    public static bool IsCoreInitialized { get; private set; }

    /// <summary>The scene that covers the game until the map is there.</summary>
    public required string LoadingScene { get; init; }

    protected override void OnCreated()
    {
        IsCoreInitialized = false;
        var parameters = GameParameters.Current;
        parameters.MergeGameConfig = RemoteOr(parameters.MergeGameConfig, ConfigKey.Merge_Config);
        parameters.CreatureResearchConfig = RemoteOr(parameters.CreatureResearchConfig, ConfigKey.CreatureResearchConfig);
        parameters.CreatureWellnessConfig = RemoteOr(parameters.CreatureWellnessConfig, ConfigKey.CreatureWellnessConfig);
    }

    protected override void OnStarted()
    {
        subscriptions.Add<SaveDailyAdViewCountEvent>(OnSaveDailyAdViewCount);

        if (Owner.GetInChildren<MergeGridManager>() is { } mergeGridManager)
        {
            mergeGridManager.Initialize();
        }
        else
        {
            Log.Error("No merge grid manager found. Aborting game load.");
            SceneLoader.ResetApplication(0);
        }

        if (GameStateManager.Instance is { StoryState: var story } && Owner.TryGet<StoryManager>(out var storyManager))
            storyManager.Initialize(story);

        if (Owner.TryGet<GameModeManager>(out var gameModeManager))
            gameModeManager.ExecuteChangeInGameMode(gameModeManager.StartingGameMode, isStartingMode: true);
        else
            Log.Warning("Game mode manager is missing. Running with default data.");

        Owner.Get<NewsManager>()?.Initialize();
        Owner.Get<LeaderboardManager>()?.Initialize();
        Owner.Get<AchievementManager>()?.Initialize();
        Owner.Get<GameServiceManager>()?.Initialize();

        EventManager.TriggerEvent(new CoreInitializedEvent(GameStateManager.Instance is { IsNewGame: true }));
        IsCoreInitialized = true;
        // Subscribed only now, so that the loading scene stays, with its error message, when the game does not come up.
        subscriptions.Add<MapInitializedEvent>(OnMapInitialized);

        CompareVersions();
        AnalyticsService.Current.TrackSessionStart();
        Run(UnlockMapWhenSmooth());
    }

    protected override void OnDestroyed() => subscriptions.End();

    /// <summary>A published value replaces the authored one only when it says so.</summary>
    private static T RemoteOr<T>(T authored, ConfigKey key) where T : JsonConfigObject? =>
        ConfigService.Read<T>(key) is { IsOverrideEnabled: true } remote ? remote : authored;

    private static void OnMapInitialized(MapInitializedEvent e) => EventManager.TriggerEvent(new CoreAssetLoadCompleteEvent());

    private static void OnSaveDailyAdViewCount(SaveDailyAdViewCountEvent e)
    {
        if (GameStateManager.Instance is not { PlayerOptions: var options })
            return;
        Log.Info($"Save daily ad view count {e.DailyAdViews}");
        options.DailyAdViews = e.DailyAdViews;
        _ = options.Save();
    }

    private static void CompareVersions()
    {
        if (ConfigService.Instance is not { } config)
            return;
        var (app, published, lowest) = GameVersions.Read(config);
        if (published > app)
            Log.Warning($"Client should be updated. App: {app}, Published: {published}");
        if (lowest > app)
            Log.Error($"CLIENT NEEDS TO BE UPDATED App: {app}, Published: {lowest}");
    }

    private IEnumerator UnlockMapWhenSmooth()
    {
        if (Scenes.Find(LoadingScene) is null)
            Log.Error($"{LoadingScene} could not be found! This may cause issues with allowing camera zoom during loading.");
        while (Scenes.Find(LoadingScene) is not null || Clock.RealDelta > SmoothFrame)
            yield return null;
        yield return Wait.Seconds(1);
        EventManager.TriggerEvent(new LockOrbitZoomFeatureEvent(false));
    }
}
