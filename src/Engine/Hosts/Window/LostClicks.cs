using System.Diagnostics;

namespace Nimbara.Engine;

/// <summary>
/// Finds clicks that the window library misses: it only samples the button, and some touchpads press and release it at
/// once when they are tapped.
/// </summary>
internal sealed class LostClicks : IDisposable
{
    /// <summary>The library has reported a press by then, or never will.</summary>
    private static readonly TimeSpan patience = TimeSpan.FromMilliseconds(30);

    private readonly PressCounter? counter = PressCounter.Open();
    private int unseen;
    private long lastPress;

    /// <param name="isPressSeen">Whether the library has just reported a press.</param>
    /// <param name="isOverWindow">Whether a click would go to this window.</param>
    /// <returns>The number of clicks that the library has missed.</returns>
    public int Take(bool isPressSeen, bool isOverWindow)
    {
        if (counter is null)
            return 0;
        var heard = counter.Take();
        if (heard > 0 || isPressSeen)
            lastPress = Stopwatch.GetTimestamp();
        unseen = isOverWindow ? unseen + heard - (isPressSeen ? 1 : 0) : 0;
        if (unseen == 0 || Stopwatch.GetElapsedTime(lastPress) < patience)
            return 0;
        var lost = Math.Max(0, unseen);
        unseen = 0;
        return lost;
    }

    public void Dispose() => counter?.Dispose();
}
