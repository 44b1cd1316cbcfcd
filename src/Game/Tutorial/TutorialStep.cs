namespace Nimbara.Tutorial;

/// <summary>One step of a sequence, as it was authored.</summary>
public sealed class TutorialStep;
