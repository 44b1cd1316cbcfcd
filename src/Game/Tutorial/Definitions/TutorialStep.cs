namespace Nimbara.Tutorial;

/// <summary>One step of a sequence, as it was authored.</summary>
public sealed class TutorialStep
{
    /// <summary>One that is not is passed over.</summary>
    public bool stepEnabled { get; init; } = true;

    public TutorialStepType stepType { get; init; }

    /// <summary>What somebody says to it; nothing when empty.</summary>
    public string instruction { get; init; } = "";

    /// <summary>Says it at once, rather than when there is something to point at.</summary>
    public bool autoShowInstruction { get; init; } = true;

    public TutorialInstructionDefaultPosition TutorialInstructionDefaultPosition { get; init; } = TutorialInstructionDefaultPosition.MIDDLE;

    public bool isCharacterInstruction { get; init; } = true;

    public CharacterType characterType { get; init; } = CharacterType.PENNY;

    public ExpressionType expressionType { get; init; } = ExpressionType.Happy;

    /// <summary>Takes away what other steps show.</summary>
    public bool resetView { get; init; } = true;

    /// <summary>What it means depends on the type.</summary>
    public string Arg1 { get; init; } = "";

    /// <inheritdoc cref="Arg1"/>
    public string Arg2 { get; init; } = "";

    public bool HideTutorialViewOnPopups { get; init; }

    /// <summary>A player who comes back goes on here; else at the last step before it that is one.</summary>
    public bool IsTutorialSaveCheckPoint { get; init; } = true;

    /// <summary>Whether what was reported is what the step waits for.</summary>
    public bool ValidateArguments(string arg1, string arg2) =>
        string.IsNullOrEmpty(Arg1) || (arg1 == Arg1 && (string.IsNullOrEmpty(Arg2) || arg2 == Arg2));
}
