namespace Nimbara.Tutorial;

/// <summary>One step of a sequence, as it was authored.</summary>
public sealed class TutorialStep
{
    /// <summary>Disabled steps are skipped.</summary>
    public bool stepEnabled { get; init; } = true;

    public TutorialStepType stepType { get; init; }

    /// <summary>What is said during the step; empty for nothing.</summary>
    public string instruction { get; init; } = "";

    /// <summary>What is said on the merge board while the step waits on the map.</summary>
    public string invitation { get; init; } = "";

    /// <summary>Whether the words come at once, rather than together with something to point at.</summary>
    public bool autoShowInstruction { get; init; } = true;

    public TutorialInstructionDefaultPosition TutorialInstructionDefaultPosition { get; init; } = TutorialInstructionDefaultPosition.MIDDLE;

    public bool isCharacterInstruction { get; init; } = true;

    public CharacterType characterType { get; init; } = CharacterType.PENNY;

    public ExpressionType expressionType { get; init; } = ExpressionType.Happy;

    /// <summary>Whether it clears what other steps show.</summary>
    public bool resetView { get; init; } = true;

    /// <summary>What it means depends on the type.</summary>
    public string Arg1 { get; init; } = "";

    /// <inheritdoc cref="Arg1"/>
    public string Arg2 { get; init; } = "";

    /// <summary>Whether words that speak of nothing on the screen wait while a pop-up is open.</summary>
    public bool HideTutorialViewOnPopups { get; init; }

    /// <summary>Whether a player can go on here after a restart; otherwise they go on at the last such step before it.</summary>
    public bool IsTutorialSaveCheckPoint { get; init; } = true;

    /// <summary>Whether what was reported is what the step waits for.</summary>
    public bool ValidateArguments(string arg1, string arg2) =>
        string.IsNullOrEmpty(Arg1) || (arg1 == Arg1 && (string.IsNullOrEmpty(Arg2) || arg2 == Arg2));
}
