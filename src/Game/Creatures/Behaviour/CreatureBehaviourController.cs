namespace Nimbara.Creatures;

/// <summary>Turns the creature's head to whatever it is busy with.</summary>
public sealed class CreatureBehaviourController : Controller<CreatureBehaviourModel, CreatureBehaviourView>
{
    /// <summary>About -1 for all the way to the left, 1 to the right.</summary>
    public float LookAmount { get; set; }

    public CreatureBehaviourState State => View.CreatureState;

    public CreatureAnimator? CreatureAnimator => View?.CreatureAnimator;

    public void UpdateState()
    {
        if (State is CreatureBehaviourState.Idle && LookAmount != 0)
            LookAmount -= Math.Sign(LookAmount) * Math.Min(Clock.Delta, Math.Abs(LookAmount));
        CreatureAnimator?.X = (LookAmount >= 0 ? 1 : -1) * Model.LookSpeed * Model.LookCurve.At(LookAmount);
    }
}
