using ProtoBuf;

namespace Nimbara.Generated.V1;

/// <summary>The tutorial sequences that have been started.</summary>
[ProtoContract]
public sealed class Tutorial : Extensible, IStateMessage<TutorialState>
{
    [ProtoMember(1)]
    public List<TutorialSequence> Sequences { get; set; } = [];

    /// <summary>A sequence that was locked in the middle of a step is free again.</summary>
    public TutorialState ToClientState() => new()
    {
        Sequences = [.. Sequences.Select(sequence =>
            new TutorialSequenceState((TutorialSequenceID)sequence.SequenceId, sequence.Completed, sequence.CurrentStep, isLocked: false))],
    };
}

[ProtoContract]
public sealed class TutorialSequence : Extensible
{
    [ProtoMember(1)]
    public int SequenceId { get; set; }

    [ProtoMember(2)]
    public bool Completed { get; set; }

    [ProtoMember(3)]
    public int CurrentStep { get; set; }

    [ProtoMember(4)]
    public bool IsLocked { get; set; }
}
