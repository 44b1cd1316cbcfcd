namespace Nimbara.AR;

/// <summary>The lowest, highest and average frame rate.</summary>
public sealed class FrameStatistics
{
    private float frameTimeBucket;
    private int frameTimeBucketCount;

    public FrameStatistics() => ResetStats();

    public float MinFPS { get; private set; }

    public float MaxFPS { get; private set; }

    public float AvgFPS => frameTimeBucket > 0 ? frameTimeBucketCount / frameTimeBucket : 0;

    public bool IsEmpty => frameTimeBucketCount == 0;

    public void ResetStats() => (frameTimeBucket, frameTimeBucketCount, MinFPS, MaxFPS) = (0, 0, float.MaxValue, float.MinValue);

    /// <summary>Ignores frames that took no time.</summary>
    public void CollectFrameStats()
    {
        if (Clock.RealDelta <= 0)
            return;
        frameTimeBucket += Clock.RealDelta;
        frameTimeBucketCount++;
        (MinFPS, MaxFPS) = (Math.Min(MinFPS, 1 / Clock.RealDelta), Math.Max(MaxFPS, 1 / Clock.RealDelta));
    }
}
