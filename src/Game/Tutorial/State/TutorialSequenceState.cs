namespace Nimbara.Tutorial;

/// <summary>How far the player is with a sequence. What begins with <see cref="AllRequirementsSatisfied"/> is not saved.</summary>
public sealed class TutorialSequenceState(TutorialSequenceID sequenceID, bool completed, int currentStep, bool isLocked)
{
    public TutorialSequenceID SequenceID { get; set; } = sequenceID;
    public bool Completed { get; set; } = completed;
    public int CurrentStep { get; set; } = currentStep;

    /// <summary>Where a player goes on who comes back: in the middle of a flight, there would be nothing to go on with.</summary>
    public int Checkpoint { get; set; } = currentStep;

    /// <summary>A step was entered and is not complete: no other may be.</summary>
    public bool IsLocked { get; set; } = isLocked;

    public bool AllRequirementsSatisfied { get; set; }
    public bool IsSequenceInProgress { get; set; }
    public TutorialStepType CurrentStepType { get; set; }

    /// <summary>The steps before this one have been done. Whoever is led through them again is told nothing.</summary>
    public int FirstNewStep { get; set; }
}
