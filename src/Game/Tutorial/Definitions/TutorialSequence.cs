using System.Diagnostics.CodeAnalysis;

namespace Nimbara.Tutorial;

/// <summary>A lesson: steps that follow each other.</summary>
public sealed class TutorialSequence
{
    public TutorialSequenceID ID { get; init; }

    public bool IsEnabled { get; init; } = true;

    public List<TutorialStep> Steps { get; init; } = [];

    /// <summary>All of them are complete before this one begins.</summary>
    public List<TutorialSequenceID> TutorialRequirements { get; init; } = [];

    /// <summary>Whether it is complete as soon as the player changes to another part of the game.</summary>
    public bool CompleteOnGameModeChange { get; init; }

    public bool TryGetStep(int index, [NotNullWhen(true)] out TutorialStep? step) =>
        (step = index >= 0 && index < Steps.Count ? Steps[index] : null) is not null;

    /// <summary>The first one of the type.</summary>
    public bool TryGetStep(TutorialStepType type, [NotNullWhen(true)] out TutorialStep? step) =>
        (step = Steps.Find(candidate => candidate.stepType == type)) is not null;

    /// <summary>Whether nothing comes after this step.</summary>
    public bool IsComplete(int currentStep) => Steps.Count == currentStep + 1;
}
