using System.Diagnostics;
using Ashbrand.Content;
using Ashbrand.Desktop;

namespace Ashbrand.Bench;

/// How long a player waits for the first picture. A process of its own opens the window as the game
/// does, and ends with the first frame.
static class FirstPicture
{
    public const string Word = "--first-picture";

    public static double Seconds(string scene)
    {
        var start = new ProcessStartInfo(
            // Not this program's own path: it may be a starter that takes no assembly's name.
            "dotnet",
            ["exec", typeof(FirstPicture).Assembly.Location, Word, scene]
        )
        {
            RedirectStandardOutput = true,
        };
        using var process = Process.Start(start)!;
        string answer = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return double.TryParse(answer, out double seconds) ? seconds : double.PositiveInfinity;
    }

    /// The part that runs in that process.
    public static void Measure(string scene)
    {
        using var window = GameWindow.Open("Bench")!;
        using var host = new GameHost(window);
        host.Run(
            () =>
            {
                GameContent.Register();
                Scenes.Load(scene);
            },
            () => true
        );
        using var own = Process.GetCurrentProcess();
        Console.WriteLine((DateTime.Now - own.StartTime).TotalSeconds);
    }
}
