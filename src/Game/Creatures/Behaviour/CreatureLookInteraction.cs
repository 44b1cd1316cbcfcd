namespace Nimbara.Creatures;

/// <summary>Turns the head while the creature looks to one side.</summary>
public sealed class CreatureLookInteraction : BaseCreatureBehaviourAction
{
    protected override BehaviourStatus OnUpdate()
    {
        var controller = BehaviourController;
        switch (CreatureBehaviour.CreatureState)
        {
            case CreatureBehaviourState.LookLeft:
                controller.LookAmount -= controller.LookAmount >= -1 ? Clock.Delta : 0;
                return BehaviourStatus.Running;
            case CreatureBehaviourState.LookRight:
                controller.LookAmount += controller.LookAmount <= 1 ? Clock.Delta : 0;
                return BehaviourStatus.Running;
            default:
                return BehaviourStatus.Success;
        }
    }
}
