using System.Globalization;
using Ashbrand.Content;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Tools;

// Measures how much the thumb matters: players of several kinds run levels by themselves, each with the
// sword of a usual player.
// dotnet run -c Release --project tools/Steering -- normal,idle 1-12 3 [axe] [second]

const string Use = """
    Steering [players] [levels] [runs] [axe] [second] [each]
    players: idle, clumsy, normal, good, as normal,good; levels: 1-12 or 5,7,9; runs of each level: 3
    axe: with the axe instead; second: with a second hand; each: a line for each run
    """;

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
string[] names = args.Length > 0 ? args[0].Split(',') : [];
if (names.Length == 0 || names.Any(name => RoadPlayer.Kinds.All(kind => kind.Name != name)))
{
    Console.Error.WriteLine(Use);
    return 2;
}
int[] levels = ReadLevels(args.ElementAtOrDefault(1) ?? "1-12");
if (levels.Length == 0 || levels.Min() < 1)
{
    Console.Error.WriteLine(Use);
    return 2;
}
int runs = int.TryParse(args.ElementAtOrDefault(2), out int count) ? count : 3;
bool hasAxe = args.Contains("axe");
bool hasSecond = args.Contains("second");

Console.WriteLine("player  levels  cut %  posts %  better gates %  money  lost %");
foreach (string name in names)
{
    var kind = RoadPlayer.Kinds.First(kind => kind.Name == name);
    var played = new List<PlayedRun>();
    foreach (int level in levels)
        for (int run = 0; run < runs; run++)
        {
            played.Add(Play(kind, level, run));
            if (args.Contains("each"))
            {
                Print($"{level} {played[^1].Sector}", [played[^1]]);
                Console.WriteLine(
                    $"    {played[^1].Way:P0} of the road, sword {string.Join(' ', played[^1].Left.Select(it => $"{it:P0}"))}"
                );
            }
        }
    Print(name, played);
}
return 0;

PlayedRun Play(RoadPlayer.Kind kind, int level, int number)
{
    Loop.Reset();
    GameContent.Register();
    Dice.Seed(number);
    SavedGame.BeginAt(level, hasAxe: hasAxe);
    Scenes.Load(GameModeHelper.SwordSceneName);
    var player = new RoadPlayer(kind, number * 1000 + level);
    player.PlayUntil(() => Singleton.Get<Player>() is { MeltedSword: not null }, 5);
    return PlayedRun.Of(player, hasSecond ? static hero => hero.CloneHand() : null);
}

void Print(string who, List<PlayedRun> played)
{
    int Share(Func<PlayedRun, int> part, Func<PlayedRun, int> all) =>
        100 * played.Sum(part) / Math.Max(played.Sum(all), 1);
    Console.WriteLine(
        $"{who, -12} {Share(run => run.Cut, run => run.Targets), 5}"
            + $" {Share(run => run.PostsHit, run => run.Posts), 8}"
            + $" {Share(run => run.BetterGates, run => run.BetterGates + run.WorseGates), 12}"
            + $" {played.Average(run => run.Money), 12:0}"
            + $" {Share(run => run.IsWon ? 0 : 1, _ => 1), 6}"
    );
}

static int[] ReadLevels(string text)
{
    var found = new List<int>();
    foreach (string part in text.Split(','))
    {
        string[] ends = part.Split('-');
        if (!int.TryParse(ends[0], out int first) || !int.TryParse(ends[^1], out int last))
            return [];
        found.AddRange(Enumerable.Range(first, Math.Max(last - first + 1, 0)));
    }
    return [.. found];
}
