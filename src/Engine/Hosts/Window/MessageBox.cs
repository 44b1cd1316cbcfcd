using System.Runtime.InteropServices;

namespace Nimbara.Engine;

/// <summary>Tells the player why there is no game to see.</summary>
public static partial class MessageBox
{
    /// <summary>Shows on Windows what was written to the terminal, if the program was started without one.</summary>
    public static void ShowWithoutTerminal(string text)
    {
        if (OperatingSystem.IsWindows() && Console.OpenStandardError() == Stream.Null)
            _ = Show(0, text, App.Name, 0);
    }

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int Show(nint owner, string text, string title, uint type);
}
