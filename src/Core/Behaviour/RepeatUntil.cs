namespace Trelvane.Core.Behaviour;

/// <summary>Again and again, one round a frame, until it ends as it should.</summary>
/// <param name="until">Success or failure.</param>
/// <param name="task">What is done.</param>
public sealed class RepeatUntil(BehaviourStatus until, BehaviourTask task) : BehaviourTask
{
    protected override BehaviourTask[] Children { get; } = [task];

    protected override BehaviourStatus OnUpdate() => task.Tick() == until ? BehaviourStatus.Success : BehaviourStatus.Running;
}
