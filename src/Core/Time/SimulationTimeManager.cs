namespace Drennic.Operations;

/// <summary>Moves <see cref="SimulationTime"/> each frame, before anybody reads it.</summary>
[ExecutionOrder(-100)]
public sealed class SimulationTimeManager : Component
{
    private static readonly List<TimeSpan> externalTimeToPass = [];

    private DateTime lastFrameTime;

    /// <summary>Applied to every advance; 0 until the start-up sets it.</summary>
    public static float TimeScale { get; private set; }

    public static event Action<DateTime>? OnAdvanceTime;

    public static void SetTimeScale(float factor) => TimeScale = factor;

    /// <summary>Pushes the clock forward with the next frame.</summary>
    public static void ForceTimePassage(TimeSpan span) => externalTimeToPass.Add(span);

    protected override void OnCreated()
    {
        SimulationTime.ResetTime();
        UpdateTime();
    }

    protected override void OnUpdate() => UpdateTime();

    protected override void OnDestroyed() => externalTimeToPass.Clear();

    private void UpdateTime()
    {
        if (lastFrameTime != default)
        {
            // The player's clock jumps back when it is set, or at the end of summer time. The game's own never does.
            var delta = Clock.Now > lastFrameTime ? Clock.Now - lastFrameTime : TimeSpan.Zero;
            foreach (var span in externalTimeToPass)
                delta += span;
            externalTimeToPass.Clear();
            // Not computed inside the call: without listeners, it would be skipped.
            var now = SimulationTime.AdvanceTime(delta * TimeScale);
            OnAdvanceTime?.Invoke(now);
        }

        lastFrameTime = Clock.Now;
    }
}
