using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Nimbara.Engine;

/// <summary>What the library of window, world and sound complains about. It is said in our log.</summary>
internal static unsafe class LibraryLog
{
    /// <summary>The display is there, but takes nobody in.</summary>
    private const string NoDisplay = "GLFW: Error: 65550";

    /// <summary>Of this thread alone: meanwhile the sound device may be complaining on another.</summary>
    [ThreadStatic]
    private static List<string>? collected;

    /// <summary>
    /// What a driver without OpenGL, or with an old one, makes it say: unavailable are the interface, the version or the
    /// format, or else the layer between Windows or macOS and the driver failed.
    /// </summary>
    private static readonly string[] noGraphics =
    [
        "GLFW: Error: 65542", "GLFW: Error: 65543", "GLFW: Error: 65545", "GLFW: Error: 65544 Description: WGL", "GLFW: Error: 65544 Description: NSGL",
    ];

    private static Action<string>? tellNoWindow;

    public static void Listen()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Hear);
    }

    /// <param name="open">Opens the window. Later on, the same complaints mean less, such as a clipboard without text.</param>
    /// <param name="tellNoWindow">Called with the reason when that fails. The library goes on all the same, and crashes.</param>
    public static void WhileOpening(Action open, Action<string> tellNoWindow)
    {
        LibraryLog.tellNoWindow = tellNoWindow;
        open();
        LibraryLog.tellNoWindow = null;
    }

    /// <summary>The complaints that come up while something is done, for whoever says them in better words.</summary>
    public static IReadOnlyList<string> During(Action action)
    {
        var heard = collected = [];
        action();
        collected = null;
        return heard;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Hear(int level, sbyte* text, sbyte* arguments)
    {
        var message = Logging.GetLogMessage((nint)text, (nint)arguments).Trim();
        if (tellNoWindow is not null && Array.Exists(noGraphics, error => message.StartsWith(error, StringComparison.Ordinal)))
            tellNoWindow("the graphics driver does not offer OpenGL 3.3");
        else if (tellNoWindow is not null && message.StartsWith(NoDisplay, StringComparison.Ordinal))
            tellNoWindow("the display does not answer");
        else if (collected is { } list)
            list.Add(message);
        // Empty clipboards are no fault, and that there is no sound device is said elsewhere.
        else if (!message.StartsWith("GLFW", StringComparison.Ordinal) && !message.StartsWith("AUDIO", StringComparison.Ordinal))
            Log.Warning(message);
    }
}
