using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Nimbara.Engine;

/// <summary>Silences the error messages that ALSA prints when there is no sound card.</summary>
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
            // Without ALSA, there is nothing to silence.
        }
    }

    [LibraryImport("libasound.so.2", EntryPoint = "snd_lib_error_set_handler")]
    private static partial int SetErrorHandler(delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void> handler);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore(byte* file, int line, byte* function, int error, byte* format) { }
}
