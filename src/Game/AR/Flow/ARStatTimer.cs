namespace Nimbara.AR;

/// <summary>Reports the frame rate once in a session.</summary>
/// <param name="timer">Seconds from the start of the session to the report.</param>
public sealed class ARStatTimer(float timer)
{
    private bool isEnabled = true;
    private float currentTime;

    public void Reset() => (isEnabled, currentTime) = (true, 0);

    public void Tick(FrameStatistics statistics)
    {
        if (!isEnabled || (currentTime += Clock.Delta) <= timer)
            return;
        isEnabled = false;
        if (!statistics.IsEmpty)
            AnalyticsService.Current.TrackARPerformance((int)timer, statistics.MinFPS, statistics.MaxFPS, statistics.AvgFPS);
        statistics.ResetStats();
    }
}
