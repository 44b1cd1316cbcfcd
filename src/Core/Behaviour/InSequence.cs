namespace Trelvane.Core.Behaviour;

/// <summary>Runs its tasks in order until one fails.</summary>
public sealed class InSequence(params BehaviourTask[] tasks) : BehaviourComposite(tasks)
{
    protected override BehaviourStatus Decisive => BehaviourStatus.Failure;
}
