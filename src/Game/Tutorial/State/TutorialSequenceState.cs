namespace Nimbara.Tutorial;

/// <summary>How far the player is with a sequence. What begins with <see cref="AllRequirementsSatisfied"/> is not saved.</summary>
public sealed class TutorialSequenceState(TutorialSequenceID sequenceID, bool completed, int currentStep, bool isLocked)
{
    public TutorialSequenceID SequenceID { get; set; } = sequenceID;
    public bool Completed { get; set; } = completed;
    public int CurrentStep { get; set; } = currentStep;

    /// <summary>The step at which a player goes on after a restart. In the middle of a flight, for instance, nothing could go on.</summary>
    public int Checkpoint { get; set; } = currentStep;

    /// <summary>Whether a step has been entered and is not complete. Until then, no other one can be entered.</summary>
    public bool IsLocked { get; set; } = isLocked;

    public bool AllRequirementsSatisfied { get; set; }
    public bool IsSequenceInProgress { get; set; }
    public TutorialStepType CurrentStepType { get; set; }

    /// <summary>The steps before this one have been done before; when the player repeats them, no words are shown.</summary>
    public int FirstNewStep { get; set; }
}
