namespace Trelvane.Core.Behaviour;

/// <summary>Runs its tasks in order until one succeeds.</summary>
public sealed class FirstOf(params BehaviourTask[] tasks) : BehaviourComposite(tasks)
{
    protected override BehaviourStatus Decisive => BehaviourStatus.Success;
}
