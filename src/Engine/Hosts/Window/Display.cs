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
                var display = Open();
                if (display != 0)
                    _ = Close(display);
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
        var display = Open();
        if (display == 0)
            return;
        _ = ResetScreenSaver(display);
        _ = Close(display);
    }

    /// <summary>0 if there is no such display.</summary>
    /// <param name="name">Null for the one that the program was started on.</param>
    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay", StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint Open(string? name = null);

    [LibraryImport("libX11.so.6", EntryPoint = "XCloseDisplay")]
    public static partial int Close(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XResetScreenSaver")]
    private static partial int ResetScreenSaver(nint display);
}
