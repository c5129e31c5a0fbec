using System.Diagnostics;

namespace Ashbrand.Desktop;

/// Measures the frames and keeps their rate where the screen doesn't.
sealed class FrameClock
{
    /// Frames this close to the wished length are taken for exact: otherwise steps and frames would
    /// beat.
    const double Tolerance = .002;
    const double SleepFrom = .002;

    long last = Stopwatch.GetTimestamp();

    /// By how much the game's time runs before the real one.
    double ahead;

    /// As measured.
    public double LastSeconds { get; private set; }

    public void Restart() => last = Stopwatch.GetTimestamp();

    /// Waits until the next frame is due and says how long the last one was.
    public float Next()
    {
        double wished = 1 / Math.Clamp(Loop.TargetRate, 1, 1000);
        // A screen that sets the pace itself needs no waiting: this ends a little before it.
        double soonest = wished - Tolerance / 2 + ahead;
        double passed;
        while ((passed = Stopwatch.GetElapsedTime(last).TotalSeconds) < soonest)
            if (soonest - passed > SleepFrom)
                Thread.Sleep(1);
            else
                Thread.SpinWait(50);
        last = Stopwatch.GetTimestamp();
        LastSeconds = passed;
        double told = Math.Abs(passed - wished) < Tolerance ? wished : passed;
        ahead = Math.Clamp(ahead + told - passed, 0, Tolerance / 2);
        return (float)told;
    }
}
