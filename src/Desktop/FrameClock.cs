using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Ashbrand.Desktop;

/// <summary>Measures the frames and keeps their rate where the screen doesn't.</summary>
sealed unsafe partial class FrameClock
{
    /// <summary>
    /// Frames this close to the wished length are taken for exact: otherwise steps and frames would
    /// beat.
    /// </summary>
    const double Tolerance = .002;

    /// <summary>
    /// The system ends a sleep up to .1 ms late, where it can be that exact; elsewhere one of a
    /// millisecond may take two.
    /// </summary>
    const double Late = .0001;
    const double SleepFrom = .002;

    /// <summary>When the frame began, as `Stopwatch` counts.</summary>
    public long Began { get; private set; } = Stopwatch.GetTimestamp();

    /// <summary>By how much the game's time runs before the real one.</summary>
    double ahead;

    /// <summary>As measured.</summary>
    public double LastSeconds { get; private set; }

    public void Restart() => Began = Stopwatch.GetTimestamp();

    static void Wait(double seconds)
    {
        if (OperatingSystem.IsLinux() && seconds > Late * 1.5)
        {
            var wish = stackalloc nint[] { 0, (nint)((seconds - Late) * 1e9) };
            Sleep(wish, null);
        }
        else if (seconds > SleepFrom)
            Thread.Sleep(1);
        else
            Thread.SpinWait(50);
    }

    [LibraryImport("libc", EntryPoint = "nanosleep")]
    private static partial int Sleep(nint* wish, nint* rest);

    /// <summary>Waits until the next frame is due and says how long the last one was.</summary>
    public float Next(float rate)
    {
        double wished = 1 / Math.Clamp(rate, 1, 1000);
        // A screen that sets the pace itself needs no waiting: this ends a little before it.
        double soonest = wished - Tolerance / 2 + ahead;
        double passed;
        while ((passed = Stopwatch.GetElapsedTime(Began).TotalSeconds) < soonest)
            Wait(soonest - passed);
        Began = Stopwatch.GetTimestamp();
        LastSeconds = passed;
        double told = Math.Abs(passed - wished) < Tolerance ? wished : passed;
        ahead = Math.Clamp(ahead + told - passed, 0, Tolerance / 2);
        return (float)told;
    }
}
