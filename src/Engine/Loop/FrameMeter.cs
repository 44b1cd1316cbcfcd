using System.Diagnostics;
using System.Globalization;

namespace Nimbara.Engine;

/// <summary>Measures the cost of frames, without the pause between them.</summary>
internal sealed class FrameMeter
{
    /// <summary>What a player notices, in milliseconds: two frames at 60 a second.</summary>
    public const double Hitch = 34;

    private long begin;
    private long bytesBefore;
    private int collectionsBefore;
    private long frames;
    private long hitches;
    private long bytes;
    private int collections;
    private double total;
    private double best;
    private double worst;

    /// <summary>In milliseconds.</summary>
    public double Last { get; private set; }

    /// <summary>What this frame has taken so far, in milliseconds.</summary>
    public double SoFar => Stopwatch.GetElapsedTime(begin).TotalMilliseconds;

    /// <summary>Whether there was a garbage collection in the last frame.</summary>
    public bool LastCollected { get; private set; }

    public void Begin()
    {
        bytesBefore = GC.GetAllocatedBytesForCurrentThread();
        collectionsBefore = Collections;
        begin = Stopwatch.GetTimestamp();
    }

    public void End()
    {
        Last = Stopwatch.GetElapsedTime(begin).TotalMilliseconds;
        LastCollected = Collections > collectionsBefore;
        frames++;
        hitches += Last > Hitch ? 1 : 0;
        bytes += GC.GetAllocatedBytesForCurrentThread() - bytesBefore;
        collections += Collections - collectionsBefore;
        total += Last;
        best = frames == 1 ? Last : Math.Min(best, Last);
        worst = Math.Max(worst, Last);
    }

    public void Reset() => (frames, hitches, bytes, collections, total, worst) = (0, 0, 0, 0, 0, 0);

    public override string ToString() => frames == 0 ? "No frames yet." : string.Create(CultureInfo.InvariantCulture,
        $"{frames} frames: {total / frames:0.0} ms, best {best:0.0}, worst {worst:0} ms, {hitches} over {Hitch} ms; {bytes / frames / 1024.0:0.0} KB each, {collections} collections");

    private static int Collections => GC.CollectionCount(0);
}
