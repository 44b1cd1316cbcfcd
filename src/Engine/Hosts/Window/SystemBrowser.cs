using System.Diagnostics;

namespace Nimbara.Engine;

/// <summary>Hands web addresses to the system, as one argument and never through a command line.</summary>
internal static class SystemBrowser
{
    public static void Open(Uri address)
    {
        var start = OperatingSystem.IsWindows()
            ? new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true }
            : new ProcessStartInfo(OperatingSystem.IsMacOS() ? "open" : "xdg-open") { ArgumentList = { address.AbsoluteUri } };
        using var process = Process.Start(start);
    }
}
