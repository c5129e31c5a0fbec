using System.Diagnostics;
using Ashbrand.Content;
using Ashbrand.Desktop;

namespace Ashbrand.Bench;

/// <summary>
/// How long a player waits for the first picture. A process of its own opens the window as the game
/// does, and ends with the first frame.
/// </summary>
static class FirstPicture
{
    public const string Word = "--first-picture";
    const int Starts = 5;

    /// <summary>
    /// The best of a few: the first one reads everything from the disk, and others use the machine.
    /// </summary>
    public static double Seconds(GivenProgram program, string scene) =>
        Enumerable.Range(0, Starts).Min(_ => SecondsOnce(program, scene));

    static double SecondsOnce(GivenProgram program, string scene) =>
        double.TryParse(program.Answer(Word, scene), out double seconds)
            ? seconds
            : double.PositiveInfinity;

    /// <summary>The part that runs in that process.</summary>
    public static void Measure(string scene)
    {
        using var host = GameHost.Open("Bench", Begin)!;
        host.Run(isDone: () => true);
        using var own = Process.GetCurrentProcess();
        Console.WriteLine((DateTime.Now - own.StartTime).TotalSeconds);

        void Begin()
        {
            GameContent.Register();
            Scenes.Load(scene);
        }
    }
}
