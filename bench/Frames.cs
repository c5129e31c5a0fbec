/*
 * Times the frames of whatever scene the caller has loaded and counts what they allocate on this
 * thread. The constructor does all the work, and the properties only read what it leaves behind.
 */
using System.Diagnostics;

namespace Ashbrand.Bench;

/// <summary>Steps a scene until it is warm, then measures its frames.</summary>
sealed class Frames
{
    const int Usual = 3000;

    readonly double[] milliseconds;

    /// <summary>Of all frames together.</summary>
    public long Garbage { get; }

    public double Average => milliseconds.Average();
    public double ASecond => 1000 / Average;

    /// <summary>99 of 100 frames take less.</summary>
    public double P99 => milliseconds[milliseconds.Length * 99 / 100];

    public double Worst => milliseconds[^1];

    public Frames(Action? before = null, int count = Usual, int warm = 600)
    {
        milliseconds = new double[count];
        // A short measurement warms up no longer than it lasts: 300 frames get 300, not 600.
        for (int i = 0; i < Math.Min(warm, count); i++)
            Step(before);
        GC.Collect();
        long garbage = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < count; i++)
        {
            long start = Stopwatch.GetTimestamp();
            Step(before);
            milliseconds[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Garbage = GC.GetAllocatedBytesForCurrentThread() - garbage;
        // P99 and Worst rely on this order: of 3000 frames, P99 is the one at index 2970.
        Array.Sort(milliseconds);
    }

    static void Step(Action? before)
    {
        before?.Invoke();
        Loop.Frame(Clock.StepDelta);
    }
}
