namespace Drennic.Merge;

/// <summary>A ring that fills or empties with the game's timers, even while it is hidden.</summary>
public sealed class TimerView : Component
{
    private DateTime start;
    private TimeSpan duration;
    private bool isCountdown;

    public required Gauge TimerForegroundImage { get; init; }

    public bool IsActive { get; private set; }

    /// <param name="duration">The time for the whole ring, in seconds.</param>
    /// <param name="timeElapsed">The seconds that have passed already.</param>
    /// <param name="countdown">Whether it starts full and empties.</param>
    public void StartTimer(float duration, float timeElapsed, bool countdown)
    {
        this.duration = TimeSpan.FromSeconds(duration);
        start = SimulationTime.Time - TimeSpan.FromSeconds(timeElapsed);
        isCountdown = countdown;
        Show(true);
        OnUpdate();
    }

    public void StopTimer() => Show(false);

    protected override void OnUpdate()
    {
        var elapsed = duration > TimeSpan.Zero ? (float)Math.Min((SimulationTime.Time - start) / duration, 1) : 1;
        TimerForegroundImage.Value = isCountdown ? 1 - elapsed : elapsed;
    }

    private void Show(bool shown) => IsActive = Owner.Active = shown;
}
