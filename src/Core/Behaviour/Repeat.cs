namespace Trelvane.Core.Behaviour;

/// <summary>Repeats a task forever, once per frame at most.</summary>
public sealed class Repeat(BehaviourTask task) : BehaviourTask
{
    protected override BehaviourTask[] Children { get; } = [task];

    protected override BehaviourStatus OnUpdate()
    {
        task.Tick();
        return BehaviourStatus.Running;
    }
}
