namespace Drennic.Events;

/// <summary>Asks the game service manager to sign in to the platform game service.</summary>
public sealed class GameServiceSignInEvent : GameServiceEvent;

/// <summary>Asks whether the player is signed in to the platform game service.</summary>
public sealed class VerifyGameServiceSigninEvent(Action<bool> callBack) : GameServiceEvent
{
    public Action<bool> Callback { get; set; } = callBack;
}

/// <summary>Asks the game service manager to unlock the achievement on the platform game service.</summary>
public sealed class GameServiceUnlockAchievementEvent(AchievementIDReference achievementID) : GameServiceEvent
{
    public AchievementIDReference AchievementID { get; set; } = achievementID;
}
