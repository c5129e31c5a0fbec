using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Ashbrand.Desktop.Audio;

/// <summary>
/// Where there is no sound card, the system's sound library fills the console with fifty lines. One
/// line of ours is enough.
/// </summary>
static unsafe partial class AlsaNoise
{
    public static void Silence()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            SetErrorHandler(&Ignore);
        }
        catch (Exception missing)
            when (missing is DllNotFoundException or EntryPointNotFoundException)
        {
            // Without the library there is no noise either.
        }
    }

    [LibraryImport("libasound.so.2", EntryPoint = "snd_lib_error_set_handler")]
    private static partial int SetErrorHandler(
        delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void> handler
    );

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore(byte* file, int line, byte* function, int error, byte* format) { }
}
