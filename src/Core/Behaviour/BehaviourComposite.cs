namespace Trelvane.Core.Behaviour;

/// <summary>Runs its tasks one after another, until one of them decides the result.</summary>
public abstract class BehaviourComposite(params BehaviourTask[] tasks) : BehaviourTask
{
    private int current;

    /// <summary>Whether to continue with the next task in the same frame, rather than in the next one.</summary>
    public bool IsQuick { get; init; }

    protected override BehaviourTask[] Children => tasks;

    /// <summary>A task with this result ends the composite.</summary>
    protected abstract BehaviourStatus Decisive { get; }

    protected override void OnStart() => current = 0;

    protected override BehaviourStatus OnUpdate()
    {
        if (current >= tasks.Length)
            return Decisive is BehaviourStatus.Failure ? BehaviourStatus.Success : BehaviourStatus.Failure;
        var status = tasks[current].Tick();
        if (status is BehaviourStatus.Running or BehaviourStatus.Inactive)
            return BehaviourStatus.Running;
        if (status == Decisive || ++current == tasks.Length)
            return status;
        return IsQuick ? OnUpdate() : BehaviourStatus.Running;
    }
}
