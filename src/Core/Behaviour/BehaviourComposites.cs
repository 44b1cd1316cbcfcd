namespace Trelvane.Core.Behaviour;

/// <summary>Runs one task after the other, one step a frame, until one of them settles the matter.</summary>
public abstract class BehaviourComposite(params BehaviourTask[] tasks) : BehaviourTask
{
    private int current;

    /// <summary>All steps in one frame, as far as none of them takes longer.</summary>
    public bool IsQuick { get; init; }

    protected override BehaviourTask[] Children => tasks;

    /// <summary>With this the others need not be asked.</summary>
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

/// <summary>All of them in their order; one that fails ends it.</summary>
public sealed class InSequence(params BehaviourTask[] tasks) : BehaviourComposite(tasks)
{
    protected override BehaviourStatus Decisive => BehaviourStatus.Failure;
}

/// <summary>The first that succeeds.</summary>
public sealed class FirstOf(params BehaviourTask[] tasks) : BehaviourComposite(tasks)
{
    protected override BehaviourStatus Decisive => BehaviourStatus.Success;
}

/// <summary>Again and again, at most one round a frame, however it ends.</summary>
public sealed class Repeat(BehaviourTask task) : BehaviourTask
{
    protected override BehaviourTask[] Children { get; } = [task];

    protected override BehaviourStatus OnUpdate()
    {
        task.Tick();
        return BehaviourStatus.Running;
    }
}

/// <summary>Runs a task for a while, whatever it says.</summary>
/// <param name="from">The shortest while, in seconds.</param>
/// <param name="to">The longest.</param>
/// <param name="task">What is done meanwhile.</param>
public sealed class ForSeconds(float from, float to, BehaviourTask task) : BehaviourTask
{
    private double end;

    protected override BehaviourTask[] Children { get; } = [task];

    protected override void OnStart() => end = Clock.Time + Chance.Range(from, to);

    protected override BehaviourStatus OnUpdate()
    {
        task.Tick();
        return Clock.Time < end ? BehaviourStatus.Running : BehaviourStatus.Success;
    }
}
