using System.Diagnostics;
using Ashbrand.Content;
using Ashbrand.Desktop;
using Ashbrand.Desktop.Drawing;
using Ashbrand.Game.Flow;

namespace Ashbrand.Bench;

/// <summary>
/// What a player sees of a run: how many pictures a second the window shows once the quality has settled, and of
/// which quality. A mouse touches the road to begin it.
/// </summary>
static class WindowRate
{
    public const string Word = "--window-rate";
    const double TouchSeconds = 2;
    const double SettledSeconds = 6;
    const double EndSeconds = 14;

    /// <summary>Full quality costs too much without a graphics card; the step below it keeps glow and shadows.</summary>
    const int LowestStep = 1;

    public static Figure Of(GivenProgram program)
    {
        string[] answer = program.Answer(Word).Split();
        double rate = double.Parse(answer[0]);
        int step = int.Parse(answer[1]);
        return new Figure(
            "window of a run, pictures a second",
            "over 50, quality 1",
            $"{rate:0}, quality {step}",
            rate > 50 && step <= LowestStep
        );
    }

    /// <summary>The part that runs in that process.</summary>
    public static void Measure()
    {
        using var host = GameHost.Open("Bench", Begin)!;
        var clock = Stopwatch.StartNew();
        bool isTouched = false;
        long settled = 0;
        double from = 0;
        host.Run(isDone: () =>
        {
            double now = clock.Elapsed.TotalSeconds;
            if (!isTouched && now > TouchSeconds)
            {
                isTouched = true;
                Process.Start("xdotool", ["mousemove", "270", "600", "mousedown", "1"]);
            }
            if (settled == 0 && now > SettledSeconds)
                (settled, from) = (Loop.FrameCount, now);
            if (now < EndSeconds)
                return false;
            double rate = (Loop.FrameCount - settled) / (now - from);
            Console.WriteLine($"{rate} {Array.IndexOf(Quality.Steps, host.Quality)}");
            return true;
        });

        static void Begin()
        {
            GameContent.Register();
            Scenes.Load(GameModeHelper.SwordSceneName);
        }
    }
}
