using System.Diagnostics.CodeAnalysis;

namespace Nimbara.Tutorial;

/// <summary>The tutorial sequences that have been started.</summary>
public sealed class TutorialState : FeatureState<V1.Tutorial>
{
    public List<TutorialSequenceState> Sequences { get; set; } = [];

    public bool TryGetSequence(TutorialSequenceID id, [NotNullWhen(true)] out TutorialSequenceState? state)
    {
        state = Sequences.Find(sequence => sequence.SequenceID == id);
        return state is not null;
    }

    public bool IsCompleted(TutorialSequenceID id) => TryGetSequence(id, out var state) && state.Completed;

    public bool RequirementsMet(TutorialSequenceID id) => TryGetSequence(id, out var state) && state.AllRequirementsSatisfied;

    public bool IsInProgress(TutorialSequenceID id) => TryGetSequence(id, out var state) && state.IsSequenceInProgress;

    public bool IsTutorialStepInProgress(TutorialSequenceID id, TutorialStepType currentStepType) =>
        TryGetSequence(id, out var state) && state.IsSequenceInProgress && state.CurrentStepType == currentStepType;

    public override V1.Tutorial ToProtoBufV1() => new()
    {
        Sequences = [.. Sequences.Select(sequence => new V1.TutorialSequence
        {
            SequenceId = (int)sequence.SequenceID,
            Completed = sequence.Completed,
            CurrentStep = sequence.Checkpoint,
            IsLocked = sequence.IsLocked,
        })],
    };
}
