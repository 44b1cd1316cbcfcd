namespace Drennic.Merge;

/// <summary>Lets a ring fill, or empty, with the clock of the game's timers, also while nobody looks.</summary>
public sealed class TimerView : Component
{
    private DateTime start;
    private TimeSpan duration;
    private bool isCountdown;

    public required Gauge TimerForegroundImage { get; init; }

    public bool IsActive { get; private set; }

    /// <param name="duration">Of the whole ring, in seconds.</param>
    /// <param name="timeElapsed">What has passed of it.</param>
    /// <param name="countdown">Begins full and empties.</param>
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
