namespace Nimbara.Events;

/// <summary>Asks to unlock an achievement.</summary>
public sealed class UnlockAchievementEvent(string id) : AchievementEvent(id);

/// <summary>Asks to lock an achievement again.</summary>
public sealed class LockAchievementEvent(string id) : AchievementEvent(id);

/// <summary>Asks to unlock every achievement.</summary>
public sealed class UnlockAllAchievementsEvent : AchievementEvent;

/// <summary>Asks to lock every achievement.</summary>
public sealed class LockAllAchievementsEvent : AchievementEvent;
