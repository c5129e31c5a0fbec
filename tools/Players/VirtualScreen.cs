using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Ashbrand.Tools;

/// <summary>
/// A screen that exists in memory only, for machines without one and for pictures that nobody
/// should see come and go.
/// </summary>
public sealed partial class VirtualScreen : IDisposable
{
    /// <summary>Taller than the window, or the mouse could not reach its lower end.</summary>
    public const string Size = "1940x1940x24";

    readonly Process server;

    /// <summary>As programs find it: ":7".</summary>
    public string Name { get; }

    /// <summary>`folder` receives the pixels as a file, if given.</summary>
    public VirtualScreen(string? folder = null, string size = Size)
    {
        string keep = folder == null ? "" : $" -fbdir {folder}";
        var start = new ProcessStartInfo(
            "Xvfb",
            $"-displayfd 1 -screen 0 {size} -nolisten tcp{keep}"
        )
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        server =
            Process.Start(start) ?? throw new InvalidOperationException("Xvfb does not start.");
        server.ErrorDataReceived += static (_, _) => { };
        server.BeginErrorReadLine();
        string number =
            server.StandardOutput.ReadLine()
            ?? throw new InvalidOperationException("Xvfb gives no screen.");
        Name = ":" + number.Trim();
    }

    /// <summary>Windows of this process open there.</summary>
    public void UseHere() => Tell("DISPLAY", Name);

    /// <summary>
    /// Sets a value of the environment. Libraries don't see what .NET sets, so the system is told, too.
    /// </summary>
    public static void Tell(string name, string value)
    {
        Environment.SetEnvironmentVariable(name, value);
        SetForLibraries(name, value, 1);
    }

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetForLibraries(string name, string value, int replace);

    public void Dispose()
    {
        if (!server.HasExited)
            server.Kill();
        server.Dispose();
    }
}
