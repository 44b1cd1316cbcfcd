using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Nimbara.Engine;

/// <summary>Switches the screen off when nobody does anything for a while; who watches the sky does nothing for long.</summary>
internal sealed partial class ScreenSaver
{
    private const uint DisplayIsNeeded = 2;

    /// <summary>Shorter than any system waits, in seconds.</summary>
    private const int Interval = 30;

    private long putOff;

    /// <summary>Called every frame in which it must not come.</summary>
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
