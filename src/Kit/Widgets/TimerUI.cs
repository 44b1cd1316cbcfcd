using System.Globalization;

namespace Nimbara.UI;

/// <summary>Counts down on the game's own clock, so that time that is skipped counts, too.</summary>
public sealed class TimerUI : Component
{
    private TimeSpan timeRequirement;
    private TimeSpan remainingTime;
    private string timeFormat = @"hh\:mm\:ss";

    /// <summary>Simulated seconds since the last step.</summary>
    private double elapsedTime;

    public Label? TimerText { get; init; }

    /// <summary>How much of the whole time is over.</summary>
    public Gauge? TimerFill { get; init; }

    /// <summary>Between two steps.</summary>
    public TimeSpan UpdateInterval { get; init; } = TimeSpan.FromSeconds(1);

    public void Configure(TimeSpan remaining)
    {
        (remainingTime, elapsedTime) = (remaining, 0);
        Redraw();
    }

    /// <param name="requirement">The whole time; zero leaves the gauge alone.</param>
    /// <param name="remaining">What is left of it.</param>
    /// <param name="timeFormatOverride">Used from now on. The usual format leaves days out.</param>
    public void Configure(TimeSpan requirement, TimeSpan remaining, string timeFormatOverride = "")
    {
        timeRequirement = requirement;
        if (timeFormatOverride.Length > 0)
            timeFormat = timeFormatOverride;
        Configure(remaining);
    }

    protected override void OnUpdate()
    {
        if (remainingTime <= TimeSpan.Zero)
            return;
        elapsedTime += SimulationTime.deltaTime;
        var seconds = Math.Round(elapsedTime);
        if (elapsedTime < UpdateInterval.TotalSeconds || seconds == 0)
            return;
        // The remainder counts for the next step, or the countdown would run slow or fast.
        elapsedTime -= seconds;
        remainingTime -= TimeSpan.FromSeconds(seconds);
        if (remainingTime < TimeSpan.Zero)
            remainingTime = TimeSpan.Zero;
        Redraw();
    }

    private void Redraw()
    {
        TimerText?.Text = remainingTime.ToString(timeFormat, CultureInfo.InvariantCulture);
        if (timeRequirement > TimeSpan.Zero)
            TimerFill?.Value = 1 - (float)(remainingTime / timeRequirement);
    }
}
