using System.Diagnostics.CodeAnalysis;

namespace Nimbara.Tutorial;

/// <summary>The tutorial as it was authored, in <c>content/tutorial</c>.</summary>
public sealed class TutorialModel : Model
{
    /// <summary>Its version, for analytics.</summary>
    public string TutorialID { get; init; } = "";

    /// <summary>The template of what lies over the game while the tutorial points at something.</summary>
    public string TutorialView { get; init; } = "";

    /// <summary>Progress counts from this sequence on: who has not completed it begins anew.</summary>
    public TutorialSequenceID TutorialSequenceSaveCheckpoint { get; init; }

    /// <summary>In the order in which they are looked at.</summary>
    public List<TutorialSequence> Sequences { get; init; } = [];

    /// <summary>The one that is played: writers of the story play their own.</summary>
    public static TutorialModel Load() => Load(PrefsUtil.GetBool(PrefsUtil.DEV_STORY));

    public static TutorialModel Load(bool isDevelopment) => Definitions.Read<TutorialModel>(isDevelopment ? "tutorial/development" : "tutorial/tutorial");

    public bool TryGetSequence(TutorialSequenceID sequenceID, [NotNullWhen(true)] out TutorialSequence? sequence) =>
        (sequence = Sequences.Find(candidate => candidate.ID == sequenceID)) is not null;

    public bool TryGetStep(TutorialSequenceID sequenceID, int index, [NotNullWhen(true)] out TutorialStep? step)
    {
        step = null;
        return TryGetSequence(sequenceID, out var sequence) && sequence.TryGetStep(index, out step);
    }

    /// <summary>Where in the sequence steps of this type stand.</summary>
    public bool TryFindIndexes(TutorialSequenceID sequenceID, TutorialStepType type, out List<int> indexes)
    {
        indexes = [];
        if (TryGetSequence(sequenceID, out var sequence))
            indexes.AddRange(Enumerable.Range(0, sequence.Steps.Count).Where(index => sequence.Steps[index].stepType == type));
        return indexes.Count > 0;
    }
}
