/*
 * Keeps the state of the achievements by id and converts it to its V1 protobuf form.
 */
namespace Nimbara.Achievements;

public sealed class AchievementsState : FeatureState<V1.AchievementsState>
{
    /// <summary>By achievement id.</summary>
    public Dictionary<string, AchievementState> Achievements { get; set; } = [];

    /// <summary>
    /// Only the values are written, so the id in each must agree with its key.
    /// </summary>
    public override V1.AchievementsState ToProtoBufV1() => new()
    {
        Achievements = [.. Achievements.Values.Select(achievement => new V1.Achievement
        {
            AchievementId = achievement.AchievementId,
            IsComplete = achievement.IsComplete,
        })],
    };
}
