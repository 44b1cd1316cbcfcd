using System.Diagnostics;

namespace Nimbara.Engine;

/// <summary>
/// Says when the window's next frame is due, and how often it listens for the player meanwhile. A game that rests should
/// not be heard: it runs no faster than anybody could tell.
/// </summary>
internal sealed class Pace(Runtime runtime, WindowScreen screen)
{
    /// <summary>Who did nothing for so long only watches.</summary>
    private static readonly TimeSpan attention = TimeSpan.FromSeconds(8);

    private readonly Stopwatch clock = Stopwatch.StartNew();
    private TimeSpan touched, begun, due;

    /// <summary>Listens for the player until the next frame is due.</summary>
    /// <returns>The seconds since the last one was.</returns>
    public double WaitForFrame()
    {
        while (due - clock.Elapsed is var left && left > TimeSpan.Zero)
        {
            // Rounded up: a sleep of 0 ms would spin until the frame is due.
            Thread.Sleep((int)Math.Ceiling(Min(BetweenLooks, left).TotalMilliseconds));
            screen.SampleInput(runtime.Input);
            if (!runtime.Input.HasNews)
                continue;
            touched = clock.Elapsed;
            due = Min(due, begun + FrameTime);
        }

        var last = begun;
        begun = clock.Elapsed;
        if (screen.IsLively)
            touched = begun;
        // A late frame is not made up for by hurrying the next ones.
        due = Max(due + FrameTime, begun);
        return (begun - last).TotalSeconds;
    }

    /// <summary>Nobody has touched the game for a while, and only small things move.</summary>
    private bool IsCalm => clock.Elapsed - touched > attention;

    private TimeSpan FrameTime => TimeSpan.FromSeconds(1.0 / Math.Min(runtime.App.FramesPerSecond, MostFrames));

    private int MostFrames => !screen.IsSeen || !screen.HasFocus ? 10 : !IsCalm ? 60 : runtime.World.IsShown ? 30 : 20;

    /// <summary>The window forgets a click that begins and ends between two looks.</summary>
    private TimeSpan BetweenLooks => TimeSpan.FromMilliseconds(!screen.IsSeen ? 50 : !screen.HasFocus ? 30 : IsCalm ? 17 : 2);

    private static TimeSpan Min(TimeSpan a, TimeSpan b) => a < b ? a : b;

    private static TimeSpan Max(TimeSpan a, TimeSpan b) => a > b ? a : b;
}
