/*
 * Saves the current secondary objective, its progress and the ids of the finished ones, and copies
 * them field by field into the client's record.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Nimbara.Generated.V1;

/// <summary>The objective beside the story, and those that are done.</summary>
[ProtoContract]
public sealed class SecondaryObjective : Extensible, IStateMessage<SecondaryObjectiveState>
{
    [ProtoMember(1), DefaultValue("")]
    public string CurrentObjectiveId { get; set; } = "";

    [ProtoMember(2)]
    public int CurrentProgression { get; set; }

    /// <summary>
    /// The list is passed on without a copy or a check for repeated ids.
    /// </summary>
    [ProtoMember(3)]
    public List<string> CompletedObjectiveIds { get; set; } = [];

    public SecondaryObjectiveState ToClientState() => new()
    {
        CurrentObjectiveID = CurrentObjectiveId,
        CurrentProgression = CurrentProgression,
        CompletedObjectiveIDs = CompletedObjectiveIds,
    };
}
