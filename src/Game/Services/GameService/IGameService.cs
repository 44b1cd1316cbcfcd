namespace Drennic.GameService;

/// <summary>The game service of a platform, where players collect what they achieve.</summary>
public interface IGameService
{
    bool IsAuthenticated { get; }

    GameServiceType ServiceType { get; }

    /// <returns>Whether the player is signed in; the same for the others: whether it worked.</returns>
    Task<bool> SignIn();

    Task<bool> UnlockAchievement(string achievementID);

    /// <param name="achievementID">One that is reached step by step.</param>
    /// <param name="progress">In percent.</param>
    Task<bool> UpdateAchievementProgress(string achievementID, float progress);

    Task<bool> Signout();
}

public enum GameServiceType
{
    Null = 0,
    GooglePlayService = 1,
    IOSGameCenter = 2,
}
