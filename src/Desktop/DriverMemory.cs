using System.Runtime.InteropServices;

namespace Ashbrand.Desktop;

/// <summary>
/// Without a graphics card the driver takes and frees megabytes in every frame. The C library would give
/// them back to the system each time, which then has to find and clear them again.
/// </summary>
static partial class DriverMemory
{
    const int TrimThreshold = -1;
    const int MapThreshold = -3;

    /// <summary>To be called before there is a window.</summary>
    public static void Keep()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            _ = Set(TrimThreshold, int.MaxValue);
            _ = Set(MapThreshold, 32 << 20);
        }
        catch (EntryPointNotFoundException)
        {
            // Other C libraries have other habits.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int Set(int setting, int value);
}
