using System.Runtime.InteropServices;

namespace Nimbara.Engine;

/// <summary>The X display. The window library would crash if there were none, so this checks first.</summary>
internal static partial class Display
{
    public static bool IsThere
    {
        get
        {
            if (!OperatingSystem.IsLinux())
                return true;
            try
            {
                var display = Open(null);
                if (display != 0)
                    Close(display);
                return display != 0;
            }
            catch (DllNotFoundException)
            {
                return false;
            }
        }
    }

    /// <summary>Delays the screen saver, as if the player had just moved the mouse.</summary>
    public static void Wake()
    {
        var display = Open(null);
        if (display == 0)
            return;
        _ = ResetScreenSaver(display);
        _ = Close(display);
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XResetScreenSaver")]
    private static partial int ResetScreenSaver(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Open(string? name);

    [LibraryImport("libX11.so.6", EntryPoint = "XCloseDisplay")]
    private static partial int Close(nint display);
}
