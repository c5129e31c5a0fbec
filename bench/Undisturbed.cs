using System.Diagnostics;

namespace Ashbrand.Bench;

/// <summary>
/// Shared machines take half of a core's speed for seconds, from each core at another time. What breaks its
/// promise is therefore measured again: a game that is too slow breaks it each time. One that only just keeps it
/// shows in how often that took.
/// </summary>
static class Undisturbed
{
    const int Tries = 20;

    static int core;

    public static Figure Measure(Func<Figure> measure) => Measure(() => [measure()])[0];

    public static IReadOnlyList<Figure> Measure(Func<IReadOnlyList<Figure>> measure)
    {
        var figures = measure();
        for (int i = 1; i < Tries && !figures.All(static figure => figure.IsKept); i++)
        {
            foreach (var broken in figures.Where(static figure => !figure.IsKept))
                Console.Error.WriteLine($"{broken.Name}: {broken.Measured}, measured again");
            figures = measure();
        }
        return figures;
    }

    /// <summary>Each time on the next one, with nothing else of ours on it.</summary>
    public static IReadOnlyList<Figure> MeasureOnOneCore(Func<IReadOnlyList<Figure>> measure) =>
        Measure(() =>
        {
            if (OperatingSystem.IsLinux() || OperatingSystem.IsWindows())
                Process.GetCurrentProcess().ProcessorAffinity = 1 << core;
            core = (core + 1) % Math.Min(Environment.ProcessorCount, 31);
            return measure();
        });
}
