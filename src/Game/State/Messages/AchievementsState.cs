/*
 * Saves the player's achievements as a flat list and turns it into a lookup by achievement id on
 * loading; when an id appears twice the first entry stays and the later one is dropped with a
 * logged warning.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Nimbara.Generated.V1;

[ProtoContract]
public sealed class AchievementsState : Extensible, IStateMessage<Nimbara.Achievements.AchievementsState>
{
    [ProtoMember(1)]
    public List<Achievement> Achievements { get; set; } = [];

    public Nimbara.Achievements.AchievementsState ToClientState() => new()
    {
        Achievements = Achievements.ToFirstWins(achievement => achievement.AchievementId, achievement => new AchievementState
        {
            AchievementId = achievement.AchievementId,
            IsComplete = achievement.IsComplete,
        }),
    };
}

[ProtoContract]
public sealed class Achievement : Extensible
{
    /// <summary>
    /// The key of the loaded lookup, so it has to be unique within the list for each entry to
    /// survive.
    /// </summary>
    [ProtoMember(1), DefaultValue("")]
    public string AchievementId { get; set; } = "";

    [ProtoMember(2)]
    public bool IsComplete { get; set; }
}
