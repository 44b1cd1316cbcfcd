using System.Runtime.InteropServices;

namespace Nimbara.Engine;

/// <summary>On Windows, a program must ask its terminal to interpret colour codes; otherwise they are printed.</summary>
internal static partial class TerminalColors
{
    private const int Output = -11;
    private const int Errors = -12;
    private const uint FollowsCodes = 4;

    public static bool AreShown { get; } = !OperatingSystem.IsWindows() || TurnOn();

    /// <summary>Works for both streams, because they share the terminal.</summary>
    private static bool TurnOn()
    {
        var terminal = GetStream(Console.IsOutputRedirected ? Errors : Output);
        return GetMode(terminal, out var mode) != 0 && SetMode(terminal, mode | FollowsCodes) != 0;
    }

    [LibraryImport("kernel32", EntryPoint = "GetStdHandle")]
    private static partial nint GetStream(int number);

    [LibraryImport("kernel32", EntryPoint = "GetConsoleMode")]
    private static partial int GetMode(nint terminal, out uint mode);

    [LibraryImport("kernel32", EntryPoint = "SetConsoleMode")]
    private static partial int SetMode(nint terminal, uint mode);
}
