using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Nimbara.Engine;

/// <summary>Passes messages of the library behind window, world and sound on to the log.</summary>
internal static unsafe class LibraryLog
{
    /// <summary>There is a display, but it refuses the connection.</summary>
    private const string NoDisplay = "GLFW: Error: 65550";

    /// <summary>Per thread, because the sound device may report something on another one.</summary>
    [ThreadStatic]
    private static List<string>? collected;

    /// <summary>
    /// The messages when the driver has no OpenGL, or an old one: the interface, the version or the format is unavailable, or
    /// the layer between the driver and Windows or macOS has failed.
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

    /// <param name="open">Opens the window. Later, the same messages are harmless, such as a clipboard without text.</param>
    /// <param name="tellNoWindow">Called with the reason if that fails. The library would go on and crash.</param>
    public static void WhileOpening(Action open, Action<string> tellNoWindow)
    {
        LibraryLog.tellNoWindow = tellNoWindow;
        open();
        LibraryLog.tellNoWindow = null;
    }

    /// <summary>Returns the messages during an action instead of logging them.</summary>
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
        // An empty clipboard is no fault, and a missing sound device is reported elsewhere.
        else if (!message.StartsWith("GLFW", StringComparison.Ordinal) && !message.StartsWith("AUDIO", StringComparison.Ordinal))
            Log.Warning(message);
    }
}
