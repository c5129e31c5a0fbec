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
    const double MostLateInThousand = 1;

    readonly List<string> late = [];
    readonly GameHost host;
    double seconds;
    double worst;
    double standing;
    int frames;
    int entries;
    int sinceEntry;

    public static Figure Of(GivenProgram program)
    {
        string[] lines = program.Answer(Word).Split('\n');
        string[] answer = lines[0].Split();
        double worst = double.Parse(answer[0]);
        double late = double.Parse(answer[2]);
        bool isKept = worst <= TooLate * 1000 && late <= MostLateInThousand;
        // Whoever has to find out why needs to know when.
        if (!isKept)
            Console.Error.WriteLine(string.Join('\n', lines[1..]));
        return new Figure(
            "late frames in the first ten minutes",
            "none over 50 ms, .1 % over 33",
            $"worst {worst:0} ms, {late / 10:0.00} %",
            isKept
        );
    }

    /// <summary>The part that runs in that process. After the figures it writes a line for each late frame.</summary>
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
        double share = 1000.0 * late.Count / frames;
        Console.WriteLine($"{worst * 1000:0.0} ms, {share:0.00} of a thousand late");
        late.ForEach(Console.WriteLine);
        Loop.Quit();
    }

    /// <summary>The frame before this one, from the beginning of its picture on.</summary>
    void Note()
    {
        double last = host.FrameSeconds;
        double stood = Standing - standing;
        standing += stood;
        seconds += last;
        if (entries != Scenes.Entries)
            (entries, sinceEntry) = (Scenes.Entries, 0);
        // The first one loaded the scene, the second one drew its first picture.
        if (++sinceEntry <= 2)
            return;
        frames++;
        worst = Math.Max(worst, last);
        if (last > Late)
            late.Add(
                $"{seconds:0.0} s, {Scenes.Active}: {last * 1000:0} ms, {stood:0} compiling or collecting"
            );
    }

    /// <summary>Milliseconds so far in which the game waited for the runtime.</summary>
    static double Standing =>
        (
            JitInfo.GetCompilationTime(currentThread: true) + GC.GetTotalPauseDuration()
        ).TotalMilliseconds;
}
