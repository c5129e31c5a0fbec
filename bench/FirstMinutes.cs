using System.Diagnostics;
using System.Runtime;
using Ashbrand.Content;
using Ashbrand.Desktop;
using Ashbrand.Game.Flow;
using Ashbrand.Tools;

namespace Ashbrand.Bench;

/// <summary>
/// Frames of the real window that come late in the first ten minutes of a new game: runs, the forge, all rooms and
/// a fight. How long a scene takes up to its first picture is another figure.
/// </summary>
sealed class FirstMinutes
{
    public const string Word = "--first-minutes";
    const float Seconds = 600;
    const float SecondsOfRuns = 520;

    const double Late = .033;
    const double TooLate = .050;
    const double MostLateInHundred = .1;

    readonly List<string> late = [];
    readonly GameHost host;
    long last;
    double seconds;
    double standing;
    int frames;
    int entries;
    int sinceEntry;

    public static Figure Of(GivenProgram program)
    {
        using var cores = new CoreWatch();
        string[] lines = program.Answer(Word).Split('\n', StringSplitOptions.RemoveEmptyEntries);
        int frames = int.Parse(lines[0]);
        var late = lines[1..].Select(LateFrame.Read).ToList();
        int all = late.Count;
        late.RemoveAll(frame => cores.HasLostCore(frame.From, frame.To));
        double worst = late.Select(frame => frame.Seconds).DefaultIfEmpty().Max();
        double share = 100.0 * late.Count / frames;
        bool isKept = worst <= TooLate && share <= MostLateInHundred;
        // Whoever has to find out why needs to know when.
        if (!isKept)
            late.ForEach(frame => Console.Error.WriteLine(frame.Text));
        return new Figure(
            "late frames in the first ten minutes",
            "none over 50 ms, .1 % over 33",
            $"worst {worst * 1000:0} ms, {share:0.00} %, {all - late.Count} out",
            isKept
        );
    }

    readonly record struct LateFrame(long From, long To, string Text)
    {
        public double Seconds => Stopwatch.GetElapsedTime(From, To).TotalSeconds;

        public static LateFrame Read(string line)
        {
            string[] parts = line.Split(' ', 3);
            return new(long.Parse(parts[0]), long.Parse(parts[1]), parts[2]);
        }
    }

    /// <summary>
    /// The part that runs in that process. It writes how many frames there were, and a line for each late one.
    /// </summary>
    public static void Measure()
    {
        var folder = Directory.CreateTempSubdirectory("ashbrand-bench");
        using (var host = GameHost.Open("Bench", () => Begin(folder.FullName))!)
            new FirstMinutes(host).Play();
        folder.Delete(true);
    }

    static void Begin(string folder)
    {
        Files.Open(folder);
        Services.Ads = new LocalAds { Seconds = 0 };
        GameContent.Register();
        Scenes.Load(0);
    }

    FirstMinutes(GameHost host)
    {
        this.host = host;
        host.Follow();
        last = host.FrameBegan;
        Loop.Draw += Note;
    }

    void Play()
    {
        var player = new RoadPlayer(RoadPlayer.Normal, number: 1);
        while (seconds < SecondsOfRuns)
            Evening.PlayRound(player);
        SavedGame.BeginAtBoss(1);
        Scenes.Load(GameModeHelper.BattleSceneName);
        Evening.Wait(1);
        new FightPlayer(Hands.Normal, new Random(1)).Play();
        Evening.Wait(MathF.Max(1, Seconds - (float)seconds));
        Console.WriteLine(frames);
        late.ForEach(Console.WriteLine);
        Loop.Quit();
    }

    /// <summary>The frame before this one, from the beginning of its picture on.</summary>
    void Note()
    {
        long before = last;
        last = host.FrameBegan;
        double passed = Stopwatch.GetElapsedTime(before, last).TotalSeconds;
        double stood = Standing - standing;
        standing += stood;
        seconds += passed;
        if (entries != Scenes.Entries)
            (entries, sinceEntry) = (Scenes.Entries, 0);
        // The first one loaded the scene, the second one drew its first picture.
        if (++sinceEntry <= 2)
            return;
        frames++;
        if (passed > Late)
            late.Add(
                $"{before} {last} {seconds:0.0} s, {Scenes.Active}: {passed * 1000:0} ms, {stood:0} compiling or collecting"
            );
    }

    /// <summary>Milliseconds so far in which the game waited for the runtime.</summary>
    static double Standing =>
        (
            JitInfo.GetCompilationTime(currentThread: true) + GC.GetTotalPauseDuration()
        ).TotalMilliseconds;
}
