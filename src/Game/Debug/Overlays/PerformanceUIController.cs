namespace Nimbara.Util;

/// <summary>The frame rates of the last second, and how much memory the game takes.</summary>
public sealed class PerformanceUIController : Component
{
    private const string FpsFormat = "#,##0.00";
    private const string MemFormat = "#,##0";

    private float currentTime;
    private float runningMinFps;
    private float runningMaxFps;
    private float runningFpsBin;
    private int frameCount;

    public PerformanceUIController() => Reset();

    /// <summary>In seconds.</summary>
    public float StatsUpdateRate { get; init; } = 1;

    public required Label MinFpsText { get; init; }

    public required Label AvgFpsText { get; init; }

    public required Label MaxFpsText { get; init; }

    public required Label MemText { get; init; }

    public required Gauge MemoryUsageBar { get; init; }

    protected override void OnUpdate()
    {
        if (Clock.RealDelta <= 0)
            return;
        var rate = 1 / Clock.RealDelta;
        currentTime += Clock.RealDelta;
        (runningMinFps, runningMaxFps) = (Math.Min(runningMinFps, rate), Math.Max(runningMaxFps, rate));
        runningFpsBin += rate;
        frameCount++;
        if (currentTime <= StatsUpdateRate)
            return;
        currentTime -= StatsUpdateRate;
        Show();
        Reset();
    }

    private void Show()
    {
        AvgFpsText.Text = $"Avg:{(runningFpsBin / frameCount).ToString(FpsFormat)}";
        MinFpsText.Text = $"Min:{runningMinFps.ToString(FpsFormat)}";
        MaxFpsText.Text = $"Max:{runningMaxFps.ToString(FpsFormat)}";
        var (used, total) = (Megabytes(GC.GetTotalMemory(forceFullCollection: false)), Megabytes(GC.GetGCMemoryInfo().TotalCommittedBytes));
        MemText.Text = $"Mem: {used.ToString(MemFormat)} / {total.ToString(MemFormat)} Mb";
        MemoryUsageBar.Value = total > 0 ? (float)used / total : 0;
    }

    private void Reset() => (runningMinFps, runningMaxFps, runningFpsBin, frameCount) = (float.MaxValue, float.MinValue, 0, 0);

    private static long Megabytes(long bytes) => bytes / 1048576;
}
