namespace Nimbara.Tutorial;

/// <summary>What the player has learned. Where nothing is taught, everything is known.</summary>
public static class Lessons
{
    public static bool Knows(TutorialSequenceID lesson) => Progress?.IsCompleted(lesson) ?? true;

    /// <summary>Whether the player has begun it and not finished.</summary>
    public static bool Learns(TutorialSequenceID lesson) => Progress?.TryGetSequence(lesson, out var progress) == true && !progress.Completed;

    public static bool IsAt(TutorialSequenceID lesson, TutorialStepType step) => Progress?.IsTutorialStepInProgress(lesson, step) ?? false;

    private static TutorialState? Progress => GameParameters.Current.ShowTutorial ? GameStateManager.Instance?.TutorialState : null;
}
