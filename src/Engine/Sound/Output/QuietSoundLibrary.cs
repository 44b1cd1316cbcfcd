using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Nimbara.Engine;

/// <summary>On a machine without a sound card ALSA fills the terminal with its search for one.</summary>
internal static unsafe partial class QuietSoundLibrary
{
    public static void Install()
    {
        try
        {
            SetErrorHandler(&Ignore);
        }
        catch (Exception exception) when (exception is DllNotFoundException or EntryPointNotFoundException)
        {
            // Then there is nobody to be quiet.
        }
    }

    [LibraryImport("libasound.so.2", EntryPoint = "snd_lib_error_set_handler")]
    private static partial int SetErrorHandler(delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void> handler);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore(byte* file, int line, byte* function, int error, byte* format) { }
}
