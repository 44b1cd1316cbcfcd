using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Nimbara.Engine;

/// <summary>The system's screen saver. It must not start while somebody quietly watches the sky.</summary>
internal sealed partial class ScreenSaver
{
    private const uint DisplayIsNeeded = 2;

    /// <summary>In seconds, shorter than the delay of any screen saver.</summary>
    private const int Interval = 30;

    private long putOff;

    /// <summary>To be called in every frame in which it must not start.</summary>
    public void PutOff()
    {
        if (putOff != 0 && Stopwatch.GetElapsedTime(putOff).TotalSeconds < Interval)
            return;
        putOff = Stopwatch.GetTimestamp();
        if (OperatingSystem.IsWindows())
            _ = SetThreadExecutionState(DisplayIsNeeded);
        else if (OperatingSystem.IsMacOS())
            Process.Start("caffeinate", ["-d", "-t", $"{2 * Interval}"]).Dispose();
        else
            Display.Wake();
    }

    [LibraryImport("kernel32")]
    private static partial uint SetThreadExecutionState(uint state);
}
