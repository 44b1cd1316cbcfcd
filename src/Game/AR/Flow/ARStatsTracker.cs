namespace Nimbara.AR;

/// <summary>Reports how smoothly the camera's view runs, at set times after it was opened.</summary>
public sealed class ARStatsTracker(params ARStatTimer[] timers) : Component
{
    private readonly Subscriptions subscriptions = new();

    public FrameStatistics Statistics { get; } = new();

    protected override void OnEnabled()
    {
        Reset();
        subscriptions.Add<CoreChangeGameModeEvent>(e =>
        {
            if (e.GameMode is GameMode.AR)
                Reset();
        });
    }

    protected override void OnUpdate()
    {
        Statistics.CollectFrameStats();
        foreach (var timer in timers)
            timer.Tick(Statistics);
    }

    protected override void OnDisabled()
    {
        subscriptions.End();
        Reset();
    }

    private void Reset()
    {
        Statistics.ResetStats();
        foreach (var timer in timers)
            timer.Reset();
    }
}
