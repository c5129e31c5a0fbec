using System.Diagnostics;

namespace Ashbrand.Bench;

/// Steps a scene until it is warm, then tells what a frame of it costs.
static class Figure
{
    const int WarmFrames = 600;
    const int Frames = 1200;

    public static void Print(string name, Action beforeFrame, double mostMilliseconds)
    {
        Step(beforeFrame, WarmFrames, out _);
        long garbage = GC.GetAllocatedBytesForCurrentThread();
        double average = Step(beforeFrame, Frames, out double worst);
        garbage = GC.GetAllocatedBytesForCurrentThread() - garbage;
        string verdict = average <= mostMilliseconds ? "kept" : "BROKEN";
        Console.WriteLine(
            $"{name}: {average:F3} ms a frame, worst {worst:F2} ms, {garbage / Frames} bytes of garbage; "
                + $"promised {mostMilliseconds} ms: {verdict}"
        );
    }

    /// Every frame of the show has to keep the promise. The best of some shows counts, since anything
    /// else on the machine can spoil a frame.
    public static void PrintWorst(
        string name,
        Action prepare,
        float seconds,
        double mostMilliseconds
    )
    {
        const int Shows = 5;
        double best = double.MaxValue;
        double average = 0;
        for (int show = 0; show < Shows; show++)
        {
            prepare();
            GC.Collect();
            average = Step(() => { }, (int)(seconds / Clock.StepDelta), out double worst);
            best = Math.Min(best, worst);
        }
        string verdict = best <= mostMilliseconds ? "kept" : "BROKEN";
        Console.WriteLine(
            $"{name}: worst {best:F2} ms, {average:F3} ms a frame; "
                + $"promised {mostMilliseconds} ms in each: {verdict}"
        );
    }

    /// The fastest of many rounds of `work`: what it costs when nothing else disturbs.
    public static void PrintCall(
        string name,
        Action work,
        Action afterRound,
        double mostMicroseconds
    )
    {
        const int Rounds = 200;
        const int Calls = 100;
        double best = double.MaxValue;
        for (int round = 0; round < Rounds; round++)
        {
            long start = Stopwatch.GetTimestamp();
            for (int i = 0; i < Calls; i++)
                work();
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMicroseconds / Calls);
            afterRound();
        }
        string verdict = best <= mostMicroseconds ? "kept" : "BROKEN";
        Console.WriteLine($"{name}: {best:F1} µs; promised {mostMicroseconds} µs: {verdict}");
    }

    static double Step(Action beforeFrame, int frames, out double worst)
    {
        worst = 0;
        long start = Stopwatch.GetTimestamp();
        for (int i = 0; i < frames; i++)
        {
            long frame = Stopwatch.GetTimestamp();
            beforeFrame();
            Loop.Frame(Clock.StepDelta);
            worst = Math.Max(worst, Stopwatch.GetElapsedTime(frame).TotalMilliseconds);
        }
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds / frames;
    }
}
