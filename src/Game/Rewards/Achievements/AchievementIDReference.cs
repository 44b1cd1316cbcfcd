namespace Nimbara.Achievements;

/// <summary>The ids of an achievement on each platform.</summary>
public sealed class AchievementIDReference;
