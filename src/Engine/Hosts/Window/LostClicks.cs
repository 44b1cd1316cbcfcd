using System.Diagnostics;

namespace Nimbara.Engine;

/// <summary>
/// Finds the clicks that the window library never tells: it only keeps how the button stands after a poll, and some
/// touchpads press and release at once when they are tapped.
/// </summary>
internal sealed class LostClicks : IDisposable
{
    /// <summary>After so long, a press that the library heard of was seen.</summary>
    private static readonly TimeSpan patience = TimeSpan.FromMilliseconds(30);

    private readonly PressCounter? counter = PressCounter.Open();
    private int unseen;
    private long lastPress;

    /// <param name="isPressSeen">The library has just told of a press.</param>
    /// <param name="isOverWindow">The pointer is where a click would go to this window.</param>
    /// <returns>How many clicks there were of which nothing was seen.</returns>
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
