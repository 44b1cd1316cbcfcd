namespace Trelvane.Core.Behaviour;

/// <summary>Repeats a task for a random time, whatever its result.</summary>
/// <param name="from">The minimum in seconds.</param>
/// <param name="to">The maximum in seconds.</param>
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
