using System.Diagnostics;
using Ashbrand.Content;
using Ashbrand.Desktop;

namespace Ashbrand.Bench;

/// <summary>
/// How long a player waits for the first picture. A process of its own opens the window as the game
/// does, and ends with the first frame.
/// </summary>
sealed class FirstPicture : IDisposable
{
    public const string Word = "--first-picture";
    const int Starts = 3;

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("ashbrand-bench");

    /// <summary>
    /// Players get programs that are compiled ahead, so this one is made again in that way.
    /// </summary>
    public FirstPicture() => Run("tools/publish", "bench", folder.FullName);

    /// <summary>
    /// The best of a few: the first one reads everything from the disk, and others use the machine.
    /// </summary>
    public double Seconds(string scene) => Enumerable.Range(0, Starts).Min(_ => SecondsOnce(scene));

    double SecondsOnce(string scene)
    {
        string program = Path.Combine(folder.FullName, "Ashbrand.Bench.dll");
        string answer = Run("dotnet", program, Word, scene);
        return double.TryParse(answer, out double seconds) ? seconds : double.PositiveInfinity;
    }

    static string Run(string program, params string[] words)
    {
        var start = new ProcessStartInfo(program, words) { RedirectStandardOutput = true };
        // As ./play does.
        start.Environment["GLIBC_TUNABLES"] = "glibc.malloc.hugetlb=1";
        using var process = Process.Start(start)!;
        string answer = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return answer;
    }

    public void Dispose() => folder.Delete(true);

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
