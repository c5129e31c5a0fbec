using System.Collections.Concurrent;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Ashbrand.Bench;

/// <summary>
/// Knows when the machine took a core away from all programs, as shared ones do for up to 30 ms: a picture that
/// waited for that core tells nothing about the game. To be used in a process that has nothing else to do.
/// </summary>
sealed class CoreWatch : IDisposable
{
    const int Pause = 2;

    /// <summary>In milliseconds. A busy machine lets a thread that slept wait for less.</summary>
    const double Longest = 12;

    readonly ConcurrentQueue<(long From, long To)> gaps = [];
    volatile bool isOver;

    public CoreWatch()
    {
        // Elsewhere a thread can't be told to stay on its core.
        if (!OperatingSystem.IsLinux())
            return;
        for (int i = 0; i < Math.Min(Environment.ProcessorCount, 64); i++)
        {
            ulong core = 1UL << i;
            new Thread(() => Watch(core)) { IsBackground = true }.Start();
        }
    }

    public bool HasLostCore(long from, long to) => gaps.Any(gap => gap.From < to && from < gap.To);

    public void Dispose() => isOver = true;

    void Watch(ulong core)
    {
        if (StayOn(0, sizeof(ulong), core) != 0)
            return;
        long last = Stopwatch.GetTimestamp();
        while (!isOver)
        {
            Thread.Sleep(Pause);
            long now = Stopwatch.GetTimestamp();
            if (Stopwatch.GetElapsedTime(last, now).TotalMilliseconds > Longest)
                gaps.Enqueue((last, now));
            last = now;
        }
    }

    [DllImport("libc", EntryPoint = "sched_setaffinity")]
    static extern int StayOn(int thread, nint size, in ulong cores);
}
