namespace Trelvane.Core.Behaviour;

/// <summary>Repeats a task, once per frame at most, until it ends with a certain status.</summary>
public sealed class RepeatUntil(BehaviourStatus until, BehaviourTask task) : BehaviourTask
{
    protected override BehaviourTask[] Children { get; } = [task];

    protected override BehaviourStatus OnUpdate() => task.Tick() == until ? BehaviourStatus.Success : BehaviourStatus.Running;
}
