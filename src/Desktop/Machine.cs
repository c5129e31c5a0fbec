using System.Diagnostics;

namespace Ashbrand.Desktop;

/// Tells the game about the machine that it runs on, and opens addresses there.
static class Machine
{
    public static void Introduce()
    {
        Device.Describe();
        Links.Opener = Open;
        Services.Store = new LocalStore();
    }

    /// The address is one argument and passes no shell, since it may come from a server.
    static void Open(Uri address)
    {
        if (OperatingSystem.IsWindows())
            Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true });
        else
            Process.Start(OperatingSystem.IsMacOS() ? "open" : "xdg-open", [address.AbsoluteUri]);
    }
}
