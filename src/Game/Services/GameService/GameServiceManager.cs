namespace Nimbara.GameService;

/// <summary>Signs the player in to the platform's game service, and reports achievements to it.</summary>
public sealed class GameServiceManager : Component
{
    private const string LogTag = "<color=yellow>[GameServiceManager]: </color>";

    private readonly Subscriptions subscriptions = new();

    public IGameService? GameService { get; private set; }

    /// <summary>Called once achievements can come.</summary>
    public bool Initialize()
    {
        subscriptions.Add<GameServiceSignInEvent>(_ => GameService?.SignIn());
        subscriptions.Add<VerifyGameServiceSigninEvent>(e => e.Callback(GameService is not { IsAuthenticated: false }));
        subscriptions.Add<GameServiceUnlockAchievementEvent>(e => Unlock(e.AchievementID));
        GameService = new GooglePlayService(Owner.Add(new GamesPlatform()));
        _ = GameService.SignIn();
        Log.Info($"{LogTag} Initialized\n current active platform => {GameService.ServiceType}");
        return true;
    }

    protected override void OnDestroyed() => subscriptions.End();

    private void Unlock(AchievementIDReference achievement)
    {
        switch (GameService?.ServiceType)
        {
            case GameServiceType.GooglePlayService:
                _ = GameService.UnlockAchievement(achievement.GooglePlayerServiceIDProduction);
                break;
            case GameServiceType.IOSGameCenter:
                _ = GameService.UnlockAchievement(achievement.IOSGameCenterID);
                break;
            default:
                Log.Info($"{LogTag} Unknown game service type");
                break;
        }
    }
}
