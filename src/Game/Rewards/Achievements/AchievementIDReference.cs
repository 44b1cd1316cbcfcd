namespace Nimbara.Achievements;

/// <summary>The ids of an achievement on each platform.</summary>
public sealed class AchievementIDReference
{
    public string GooglePlayerServiceIDStaging { get; init; } = "";
    public string GooglePlayerServiceIDProduction { get; init; } = "";
    public string IOSGameCenterID { get; init; } = "";
}
