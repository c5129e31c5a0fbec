using System.Diagnostics;

namespace Ashbrand.Desktop;

/// <summary>Tells the game about the machine that it runs on, and opens addresses there.</summary>
static class Machine
{
    public static void Introduce()
    {
        Device.Describe();
        Links.Opener = Open;
        Services.Store = new LocalStore();
    }

    /// <summary>The address is one argument and passes no shell, since it may come from a server.</summary>
    static void Open(Uri address)
    {
        if (OperatingSystem.IsWindows())
            Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true });
        else
            Process.Start(OperatingSystem.IsMacOS() ? "open" : "xdg-open", [address.AbsoluteUri]);
    }
}
