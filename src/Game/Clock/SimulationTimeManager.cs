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
            // Set back, or at the end of summer time, the player's clock shows an hour twice: nothing stands still meanwhile.
            var delta = Clock.Now > lastFrameTime ? Clock.Now - lastFrameTime : TimeSpan.Zero;
            foreach (var span in externalTimeToPass)
                delta += span;
            externalTimeToPass.Clear();
            // Not as the argument: without listeners it would not be worked out.
            var now = SimulationTime.AdvanceTime(delta * TimeScale);
            OnAdvanceTime?.Invoke(now);
        }

        lastFrameTime = Clock.Now;
    }
}
