using System.Diagnostics.CodeAnalysis;

namespace Nimbara.Tutorial;

/// <summary>The tutorial as it was authored, in <c>content/tutorial</c>.</summary>
public sealed class TutorialModel : Model
{
    /// <summary>Its version, for analytics.</summary>
    public string TutorialID { get; init; } = "";

    /// <summary>The template of what lies over the game while the tutorial points at something.</summary>
    public string TutorialView { get; init; } = "";

    /// <summary>Progress counts from this sequence on: players who have not completed it start the game anew.</summary>
    public TutorialSequenceID TutorialSequenceSaveCheckpoint { get; init; }

    /// <summary>In the order in which they are considered.</summary>
    public List<TutorialSequence> Sequences { get; init; } = [];

    /// <summary>The tutorial to play; writers of the story have one of their own.</summary>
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

    /// <summary>
    /// What counts as learned for a player with progress but no record of lessons: the lessons up to the checkpoint if they
    /// have done no mission that a lesson follows; otherwise all but those that follow a mission still to come, and what
    /// builds on these.
    /// </summary>
    /// <param name="isPast">Whether they have done a mission.</param>
    public IEnumerable<TutorialSequenceID> FindKnown(Predicate<string> isPast)
    {
        var (past, toCome) = (Following(isPast), Following(mission => !isPast(mission)));
        if (past.Count == 0)
            return Sequences.Select(static sequence => sequence.ID).TakeWhile(id => id != TutorialSequenceSaveCheckpoint).Append(TutorialSequenceSaveCheckpoint);
        while (Sequences.Exists(sequence => sequence.TutorialRequirements.Exists(toCome.Contains) && toCome.Add(sequence.ID)))
            continue;
        return Sequences.Select(static sequence => sequence.ID).Except(toCome);

        HashSet<TutorialSequenceID> Following(Predicate<string> isMeant) =>
            [.. Sequences.Where(sequence => sequence.Steps.Exists(step => step.stepType == TutorialStepType.CHECK_MISSION_COMPLETED && isMeant(step.Arg1))).Select(static sequence => sequence.ID)];
    }
}
