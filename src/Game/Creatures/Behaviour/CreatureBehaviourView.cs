namespace Nimbara.Creatures;

/// <summary>Lets a creature look about while it flies.</summary>
public sealed class CreatureBehaviourView : View
{
    public CreatureBehaviourModel Settings { get; init; } = new();

    /// <summary>Set by the tasks of its <see cref="BehaviourTree"/>.</summary>
    public CreatureBehaviourState CreatureState { get; set; }

    public CreatureAnimator? CreatureAnimator { get; private set; }

    public CreatureBehaviourController BehaviourController { get; } = new();

    protected override void OnStarted()
    {
        CreatureAnimator = Owner.GetInChildren<CreatureAnimator>(includeInactive: true);
        BehaviourController.Initialize(Settings);
        BehaviourController.BindView(this);
    }

    protected override void OnUpdate() => BehaviourController.UpdateState();
}
