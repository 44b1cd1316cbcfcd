using System.Runtime.InteropServices;

namespace Nimbara.Engine;

internal static partial class GraphicsCard
{
    private const uint Renderer = 0x1F01;

    /// <summary>Whether there is no real graphics card and the processor does its work, as in most virtual machines.</summary>
    /// <remarks>Only valid once there is a window.</remarks>
    public static bool IsEmulated { get; } = OperatingSystem.IsLinux() && NameOf() is { } name
        && (name.Contains("llvmpipe", StringComparison.Ordinal) || name.Contains("softpipe", StringComparison.Ordinal)
            || name.Contains("SwiftShader", StringComparison.Ordinal));

    private static string? NameOf()
    {
        try
        {
            return Marshal.PtrToStringUTF8(GetString(Renderer));
        }
        catch (Exception exception) when (exception is DllNotFoundException or EntryPointNotFoundException)
        {
            return null;
        }
    }

    [LibraryImport("libGL.so.1", EntryPoint = "glGetString")]
    private static partial IntPtr GetString(uint name);
}
