/*
 * Holds the progress of one achievement, which AchievementManager changes in place when locking.
 */
namespace Nimbara.Achievements;

public sealed class AchievementState
{
    public string AchievementId { get; set; } = "";
    public bool IsComplete { get; set; }
}
