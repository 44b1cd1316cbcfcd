using System.Diagnostics;

namespace Nimbara.Engine;

/// <summary>
/// Finds clicks that the window library misses: it only samples the button, and some touchpads press and release it at
/// once when they are tapped.
/// </summary>
/// <remarks>
/// It waits for the release, because a busy window manager may hold back a press. The library would report that one later,
/// and the click would count twice.
/// </remarks>
internal sealed class LostClicks : IDisposable
{
    /// <summary>The library reports a release within this time, or not at all.</summary>
    private static readonly TimeSpan patience = TimeSpan.FromMilliseconds(30);

    private readonly ClickCounter? counter = ClickCounter.Open();
    private int unseen;
    private long lastRelease;

    /// <param name="isReleaseSeen">Whether the library has just reported a release.</param>
    /// <param name="isOverWindow">Whether a click would go to this window.</param>
    /// <returns>The number of clicks that the library has missed.</returns>
    public int Take(bool isReleaseSeen, bool isOverWindow)
    {
        if (counter is null)
            return 0;
        var heard = counter.Take();
        if (heard > 0 || isReleaseSeen)
            lastRelease = Stopwatch.GetTimestamp();
        unseen = isOverWindow ? unseen + heard - (isReleaseSeen ? 1 : 0) : 0;
        if (unseen == 0 || Stopwatch.GetElapsedTime(lastRelease) < patience)
            return 0;
        var lost = Math.Max(0, unseen);
        unseen = 0;
        return lost;
    }

    public void Dispose() => counter?.Dispose();
}
