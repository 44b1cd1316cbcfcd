namespace Drennic.GameService;

/// <summary>
/// Stands in for the game service of a phone's platform. It signs in whoever is online, keeps a list of what the
/// player achieved, and shows each new entry at the top of the screen.
/// </summary>
public sealed class GamesPlatform : Component
{
    /// <summary>The key of the list in the stored settings.</summary>
    private const string Unlocked = "game_service_unlocked";

    /// <summary>In seconds.</summary>
    private const float AnswerTime = 0.5f;

    private readonly Queue<Achievement> toShow = [];
    private Element? screen;
    private AchievementBanner? banner;

    public bool IsAuthenticated { get; private set; }

    public static IReadOnlyCollection<string> UnlockedAchievements => StoredSettings.GetText(Unlocked).Split(' ', StringSplitOptions.RemoveEmptyEntries);

    public void Authenticate(Action<bool, string> answer) => Answer(() =>
    {
        IsAuthenticated |= Device.IsOnline;
        answer(IsAuthenticated, IsAuthenticated ? "Welcome." : "There is no connection.");
    });

    /// <summary>Does nothing before the player is signed in.</summary>
    public void UnlockAchievement(string id, Action<bool> answer) => Answer(() =>
    {
        if (IsAuthenticated && !UnlockedAchievements.Contains(id))
        {
            StoredSettings.Set(Unlocked, string.Join(' ', [.. UnlockedAchievements, id]));
            if (Assets.TryLoad<AchievementCollection>("progression/achievements", out var known)
                && known.Achievements.FirstOrDefault(achievement => achievement.GameServiceIDReference.GooglePlayerServiceIDProduction == id) is { } achievement)
                toShow.Enqueue(achievement);
        }

        answer(IsAuthenticated);
    });

    public void ReportProgress(string id, double percent, Action<bool> answer)
    {
        if (percent >= 100)
            UnlockAchievement(id, answer);
        else
            Answer(() => answer(IsAuthenticated));
    }

    protected override void OnUpdate()
    {
        if (banner.Exists() || !toShow.TryDequeue(out var next))
            return;
        screen ??= Owner.AddChild(new Element("Achievements") { Tags = { InputManager.UICanvasTag }, Components = { new Canvas { Order = Layers.Banners } } });
        banner = screen.AddChild(new AchievementBanner(next));
    }

    private void Answer(Action answer) => Tweens.Delayed(AnswerTime, answer).Owner(this).RealTime();
}
