using System.Runtime.InteropServices;

namespace Ashbrand.Desktop;

/// <summary>Whether a window can be opened: where there is no screen, the window library fails without a word.</summary>
static partial class Screen
{
    public static bool IsThere
    {
        get
        {
            if (!OperatingSystem.IsLinux())
                return true;
            try
            {
                nint display = Open(null);
                if (display == 0)
                    return false;
                _ = Close(display);
                return true;
            }
            catch (DllNotFoundException)
            {
                return false;
            }
        }
    }

    [LibraryImport(
        "libX11.so.6",
        EntryPoint = "XOpenDisplay",
        StringMarshalling = StringMarshalling.Utf8
    )]
    private static partial nint Open(string? name);

    [LibraryImport("libX11.so.6", EntryPoint = "XCloseDisplay")]
    private static partial int Close(nint display);
}
