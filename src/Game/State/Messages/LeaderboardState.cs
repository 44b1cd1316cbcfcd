/*
 * Saves which group and cycle the player is in on each leaderboard. Loading turns the list into a
 * lookup by leaderboard id, where the first entry for an id wins.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Nimbara.Generated.V1;

/// <summary>The groups in which the player competes.</summary>
[ProtoContract]
public sealed class LeaderboardState : Extensible, IStateMessage<LeaderboardsState>
{
    [ProtoMember(1)]
    public List<Leaderboard> Leaderboards { get; set; } = [];

    /// <summary>
    /// The saved number is cast to the id without a check that it is a known one. With entries for
    /// 3, 5 and 3 again, the result has two boards and the second 3 is logged.
    /// </summary>
    public LeaderboardsState ToClientState() => new()
    {
        Leaderboards = Leaderboards.ToFirstWins(board => (LeaderboardId)board.LeaderboardId, board => new Nimbara.Leaderboards.LeaderboardState
        {
            LeaderboardGroupId = board.GroupId,
            HasIntroCutScenePlayed = board.HasIntroCutscenePlayed,
            LeaderboardCycleId = board.CycleId,
        }),
    };
}

[ProtoContract]
public sealed class Leaderboard : Extensible
{
    [ProtoMember(1)]
    public int LeaderboardId { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string GroupId { get; set; } = "";

    [ProtoMember(3)]
    public bool HasIntroCutscenePlayed { get; set; }

    [ProtoMember(4), DefaultValue("")]
    public string CycleId { get; set; } = "";
}
