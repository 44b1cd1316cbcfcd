namespace Drennic.GameService.GooglePlayerService;

/// <summary>The game service of Android phones.</summary>
public sealed class GooglePlayService(GamesPlatform platform) : IGameService
{
    private const string LogTag = "<color=green>[GooglePlayService]</color>: ";

    public bool IsAuthenticated => platform.IsAuthenticated;

    public GameServiceType ServiceType => GameServiceType.GooglePlayService;

    public Task<bool> SignIn()
    {
        Log.Info($"{LogTag} Sign In Start");
        var answer = new TaskCompletionSource<bool>();
        platform.Authenticate((success, message) =>
        {
            Log.Info($"{LogTag} Sign In End [{success}]: {message}");
            answer.SetResult(success);
        });
        return answer.Task;
    }

    public Task<bool> UnlockAchievement(string achievementID) =>
        Ask($"Unlock Achievement [{achievementID}]", answer => platform.UnlockAchievement(achievementID, answer));

    public Task<bool> UpdateAchievementProgress(string achievementID, float progress) =>
        Ask($"Update Achievement Progress [{achievementID}] [{progress}]", answer => platform.ReportProgress(achievementID, progress, answer));

    /// <summary>The platform has no way to sign out from within a game.</summary>
    public Task<bool> Signout() => throw new NotImplementedException();

    private static Task<bool> Ask(string question, Action<Action<bool>> ask)
    {
        Log.Info($"{LogTag} {question} Start");
        var answer = new TaskCompletionSource<bool>();
        ask(success =>
        {
            Log.Info($"{LogTag} {question} End [{success}]");
            answer.SetResult(success);
        });
        return answer.Task;
    }
}
