using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Nimbara.Engine;

/// <summary>What the drawing library complains about; otherwise it is kept quiet.</summary>
internal static unsafe class LibraryLog
{
    /// <summary>Of this thread alone: meanwhile the sound device may be complaining on another.</summary>
    [ThreadStatic]
    private static List<string>? lines;

    /// <summary>The warnings that come up while something is done.</summary>
    public static IReadOnlyList<string> During(Action action)
    {
        var heard = lines = [];
        Raylib.SetTraceLogCallback(&Add);
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        action();
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        Raylib.SetTraceLogCallback(null);
        lines = null;
        return heard;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Add(int level, sbyte* format, sbyte* values) =>
        lines?.Add(Logging.GetLogMessage((IntPtr)format, (IntPtr)values).Trim());
}
