using System.Runtime.InteropServices;

namespace Ashbrand.Desktop;

/// <summary>
/// A line to the screen, held while a window is being opened. Where there is no screen, the window library
/// fails without a word; and a server whose only line ends begins anew, at which the next one may hang.
/// </summary>
sealed partial class Screen : IDisposable
{
    const int MillisecondsBetweenTries = 100;

    /// <summary>A server that begins anew, as when the last game has just closed, refuses for a moment.</summary>
    const int MostTries = 20;

    readonly nint display;

    Screen(nint display) => this.display = display;

    /// <summary>Null when there is none.</summary>
    public static Screen? Find()
    {
        if (!OperatingSystem.IsLinux())
            return new Screen(0);
        try
        {
            for (int tries = 0; tries < MostTries; tries++)
            {
                if (Open(null) is var display and not 0)
                    return new Screen(display);
                Thread.Sleep(MillisecondsBetweenTries);
            }
            return null;
        }
        catch (DllNotFoundException)
        {
            return null;
        }
    }

    public void Dispose()
    {
        if (display != 0)
            _ = Close(display);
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
