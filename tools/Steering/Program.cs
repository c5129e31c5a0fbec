/*
 * Lets automatic players run levels many times and prints a table of how they fared. The words
 * given choose between single levels, where each run starts from a fresh setup and save, and
 * careers, where one save is carried through run after run with a melt between. Both ways go
 * through `Begin`, which resets and seeds the game, and `Play`, which waits for the sword and
 * gives the chosen help; the lists of runs they return are summed up by `Print`.
 */
using System.Globalization;
using Ashbrand.Content;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Tools;

// Measures how much the thumb matters: players of several kinds run levels by themselves, each with the
// sword of a usual player.
// dotnet run -c Release --project tools/Steering -- normal,idle 1-12 3 [axe] [second] [fire] [lost]
// As whole careers from a new game on, with a melt after each run:
// dotnet run -c Release --project tools/Steering -- clumsy 1-30 2 careers

const string Use = """
    Steering [players] [levels] [runs] [careers] [axe] [second] [fire] [lost] [prize] [each] [roads]
    players: idle, clumsy, normal, good, as normal,good; levels: 1-12 or 5,7,9; runs of each level: 3
    careers: from level 1 on, so many of them, lost levels again, with the sword that they melt
    axe: with the axe instead, in careers from the day on which it opens
    second: with a second hand; fire: with the burning blade
    lost: with all the power that runs lost to a boss bring in his sector
    prize: on the road behind a finale, with the sword that is won there
    each: a line for each run; roads: one for each level, the worst first
    and values as the publisher sets them from afar: v2_max_revive_count=1
    """;

const int RunsForAllHelp = 3;

// Numbers are read and printed alike whatever the language of the machine.
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
string[] names = args.Length > 0 ? args[0].Split(',') : [];
int[] levels = ReadLevels(args.ElementAtOrDefault(1) ?? "1-12");
// `All` is true for an empty list, hence the separate check of the length below. The levels are
// likewise checked for being empty before `Min`, which would throw.
bool areNamesKnown = names.All(name => RoadPlayer.Kinds.Any(kind => kind.Name == name));
if (names.Length == 0 || !areNamesKnown || levels.Length == 0 || levels.Min() < 1)
{
    Console.Error.WriteLine(Use);
    return 2;
}
// A word that is no number, or none, gives 3.
int runs = int.TryParse(args.ElementAtOrDefault(2), out int count) ? count : 3;

Console.WriteLine(
    "player       levels  cut %  posts %  better gates %  money  seconds  lost %  in a row"
);
foreach (string name in names)
{
    var kind = RoadPlayer.Kinds.First(kind => kind.Name == name);
    var played = args.Contains("careers") ? Careers(kind) : Levels(kind);
    // What is promised holds for the first of them, and for those from the second on.
    Print(name, [.. played.Where(run => run.Level <= 12)]);
    // Runs of levels 10 to 12 count in both lines.
    Print(name, [.. played.Where(run => run.Level >= 10)]);
    if (args.Contains("roads"))
        foreach (var road in played.GroupBy(run => run.Level).OrderByDescending(LostShare))
            Print(road.First().Sector, [.. road]);
}
return 0;

// The seeds come from the number of the run and the level alone, so each kind of player meets the
// same ones. The third run of level 7 has number 2, and its player the seed 2007.
List<PlayedRun> Levels(RoadPlayer.Kind kind)
{
    var played = new List<PlayedRun>();
    foreach (int level in levels)
        for (int number = 0; number < runs; number++)
        {
            Begin(number);
            SavedGame.BeginAt(level, hasAxe: args.Contains("axe"));
            // Comes after the save is begun and before the scene is loaded, so that the run starts
            // with the help.
            if (args.Contains("lost"))
                SavedGame.LoseToBoss(RunsForAllHelp);
            Scenes.Load(GameModeHelper.SwordSceneName);
            played.Add(Play(new RoadPlayer(kind, number * 1000 + level)));
        }
    return played;
}

// `Begin` is called once for each career and not for each run, so that what was won and melted
// carries over. Of the levels asked for only the highest matters: with 1-30 a career has at most
// 60 runs.
List<PlayedRun> Careers(RoadPlayer.Kind kind)
{
    var played = new List<PlayedRun>();
    for (int number = 0; number < runs; number++)
    {
        Begin(number);
        if (args.Contains("axe"))
            SavedGame.BeginWithNewAxe();
        Scenes.Load(GameModeHelper.SwordSceneName);
        // Who is stuck stays there for good.
        for (int run = 0; run < 2 * levels.Max(); run++)
        {
            played.Add(Play(new RoadPlayer(kind, number * 1000 + run)));
            // Checked before the forge, so a career ends with its last win and without another
            // melt. A loss on the highest level goes on to the next try.
            if (played[^1].Level >= levels.Max() && played[^1].IsWon)
                break;
            if (!ForgeVisit.Reach() || !ForgeVisit.Melt())
                throw new InvalidOperationException($"Level {played[^1].Level} has no end.");
        }
    }
    return played;
}

void Begin(int number)
{
    // The reset comes first, so that services, content and settings are set up anew on top of it.
    // The dice are seeded last, and what the setup does can't shift their start.
    Loop.Reset();
    // Their cards would hold up the game's time.
    Services.Ads = new LocalAds { Seconds = 0 };
    GameContent.Register();
    RemoteConfig.GetInstance().Init(FromAfar.Read(args));
    Dice.Seed(number);
}

PlayedRun Play(RoadPlayer player)
{
    // The help needs a hero, and the second hand a sword to go with him, so the run is played up
    // to there before `PlayedRun.Of` gets `Help`.
    player.PlayUntil(() => Singleton.Get<Player>() is { MeltedSword: not null }, 20);
    var run = PlayedRun.Of(player, Help);
    if (args.Contains("each"))
    {
        Print(run.Sector, [run]);
        string left = string.Join(' ', run.Left.Select(share => $"{share:P0}"));
        Console.WriteLine(
            $"    {run.Way:P0} of the road, sword {run.Durability:0}, {run.Power:0}: {left}"
        );
    }
    return run;
}

// A lost run counts 1 and a won one 0: one lost of four gives 0.25. Groups from `GroupBy` are
// never empty, which `Average` relies on.
static float LostShare(IEnumerable<PlayedRun> runs) => runs.Average(run => run.IsWon ? 0f : 1);

void Help(Player hero)
{
    if (args.Contains("second"))
        hero.CloneHand();
    if (args.Contains("fire"))
        Entity.New("Boost").Add<StartUpgradeButtonFire>().ActivateBoost();
    if (args.Contains("prize"))
        GoForThePrize();
}

// Right before the finale, hot enough to cut all of it. Nothing else counts.
static void GoForThePrize()
{
    const float MetresBefore = 8;
    Singleton.Get<HeatManager>()!.increasedHeat = 100000;
    var road = Singleton.Get<SectorManager>()!.CurrentSector!;
    // Clears the road of all chunk groups but those of the high score, so that nothing else is met
    // on the last metres.
    foreach (var stretch in road.Entity.AllBelow<ChunkGroupBase>())
        if (stretch is not HighScoreChunkBase)
            stretch.Entity.Remove();
    var runner = Singleton.Get<InfiniteMainTarget>()!.Entity;
    // Counted back from the far end: a road that starts at 100 and is 240 long puts the runner at
    // 332.
    runner.SetZ(road.Entity.Position.Z + road.roadLenght - MetresBefore);
    runner.ForgetWay();
}

static void Print(string who, List<PlayedRun> played)
{
    // A share of the sums, not a mean of the shares, so runs with more targets weigh more. Whole
    // division cuts off: 2 of 3 give 66. With nothing to count the divisor is 1 and the share 0.
    int Share(Func<PlayedRun, int> part, Func<PlayedRun, int> all) =>
        100 * played.Sum(part) / Math.Max(played.Sum(all), 1);
    // `Min`, `Max` and `Average` below would throw on an empty list, as when no level from 10 on
    // was played.
    if (played.Count == 0)
        return;
    string span = $"{played.Min(run => run.Level)}-{played.Max(run => run.Level)}";
    Console.WriteLine(
        $"{who, -12} {span, 6} {Share(run => run.Cut, run => run.Targets), 6}"
            + $" {Share(run => run.PostsHit, run => run.Posts), 8}"
            + $" {Share(run => run.BetterGates, run => run.BetterGates + run.WorseGates), 15}"
            + $" {played.Average(run => run.Money), 6:0}"
            + $" {played.Average(run => run.Seconds), 8:0}"
            + $" {Share(run => run.IsWon ? 0 : 1, _ => 1), 7}"
            + $" {MostLostInARow(played), 9}"
    );
}

static int MostLostInARow(List<PlayedRun> played)
{
    int most = 0;
    int now = 0;
    // A win sets the count back to 0: lost, lost, won, lost gives 2. This relies on the list being
    // in the order of play.
    foreach (var run in played)
        most = Math.Max(most, now = run.IsWon ? 0 : now + 1);
    return most;
}

// `1-3,7` gives 1, 2, 3, 7. One part that can't be read empties the whole list, which the caller
// answers with the usage text.
static int[] ReadLevels(string text)
{
    var found = new List<int>();
    foreach (string part in text.Split(','))
    {
        string[] ends = part.Split('-');
        if (!int.TryParse(ends[0], out int first) || !int.TryParse(ends[^1], out int last))
            return [];
        // A single number is both first and last. A range that runs backwards, as 9-5, adds
        // nothing, and a level named twice is played twice as often.
        found.AddRange(Enumerable.Range(first, Math.Max(last - first + 1, 0)));
    }
    return [.. found];
}
