/*
 * Lets each named kind of player live through a number of days, and prints a line for each day,
 * then the sums of that life and its roads by their share of losses. One Life serves all days of a
 * player, so NextDay goes on from the day before. Words are read by their places; "idle" and
 * values with "=" may stand anywhere after the names.
 */
using System.Globalization;
using Ashbrand.Tools;

// Plays whole lives with the game, from the first run on: what do thirty days bring, is there a wall, and does a
// run ever win itself?
// dotnet run -c Release --project tools/Lives -- normal,watcher 30 7 idle

const string Use = """
    Lives players [days] [step] [idle] [number]
    players: normal, clumsy, good, swordsman (who never takes the axe; none of them watches advertisements),
        occasional (in one run of four), watcher, clumsy-watcher (every one), weary, clumsy-weary (twenty, and never
        again), clumsy-late (a hundred), as normal,clumsy
    days: 30, of forty minutes each; step: past level 12 only every 7th level is played
    idle: each of these levels also with a thumb that never steers
    number: another one is another life
    and values as the publisher sets them from afar: v2_max_revive_count=1
    """;

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
string[] names = args.Length > 0 ? args[0].Split(',') : [];
// Unknown names stay in the list as null, so that a single one stops everything before the first
// life is played.
var lives = names.Select(name => Habits.All.FirstOrDefault(it => it.Name == name)).ToList();
if (lives.Count == 0 || lives.Contains(null))
{
    Console.Error.WriteLine(Use);
    return 2;
}
string values = FromAfar.Read(args);
int days = Number(1, 30);
int step = Number(2, 7);
foreach (var habits in lives)
{
    Console.WriteLine(
        $"{habits!.Name, -14} day level  parts offered   axe forge finale  runs  lost %  in a row          money ores raises fights  won idle"
    );
    // A new life for each player, but with the same number, step and values, so that the habits
    // are what differs.
    var life = new Life(habits, Number(3, 1), step, args.Contains("idle"), values);
    var lived = new List<LivedDay>();
    for (int day = 1; day <= days; day++)
    {
        lived.Add(life.NextDay());
        Print(day, lived[^1]);
    }
    // Runs are summed before dividing, so busy days weigh more: 1 lost of 2 and 0 of 8 make 10 %,
    // not 25.
    Console.WriteLine(
        $"{habits.Name} in all: lost {100f * lived.Sum(it => it.Lost) / lived.Sum(it => it.Played):0} %,"
            + $" at most {lived.Max(it => it.MostLostInARow)} in a row;"
            + $" {lived.Count(it => it.Raises == 0)} days without a better part;"
            + $" {lived.Sum(it => it.FightsWon)} of {lived.Sum(it => it.Fights)} fights won;"
            + $" without a thumb won {lived.Sum(it => it.IdleWins.Count)} of {lived.Sum(it => it.IdleRuns)}"
    );
    Console.WriteLine("lost of played, the worst road first:");
    // Without the float, whole division would make 0 of every share below one and lose the order.
    foreach (
        var (road, it) in life.Roads.OrderByDescending(it => (float)it.Value.Lost / it.Value.Played)
    )
        Console.WriteLine($"    {road, -12} {it.Lost, 3} of {it.Played}");
}
return 0;

// Places are counted without "idle" and values: in "normal idle 30 7" the 30 has place 1. A
// missing or unreadable word gives the other number.
int Number(int place, int otherwise) =>
    int.TryParse(
        args.Where(it => it != "idle" && !it.Contains('=')).ElementAtOrDefault(place),
        out int number
    )
        ? number
        : otherwise;

// The widths must fit the heading: a name of 14 and " day" take the 18 of the first column. Lost
// is in whole percent, rounded down, and a day without runs divides by 1.
static void Print(int day, LivedDay it) =>
    Console.WriteLine(
        $"{day, 18} {it.Level, 5} {it.Part, 6:0.0} {it.Offered, 7} {it.AxePart, 5:0.0} {it.Forge, 5} {it.Finale, 6} {it.Runs, 5}"
            + $" {100 * it.Lost / Math.Max(it.Played, 1), 7} {it.MostLostInARow, 3} {it.HardestRoad, -13}"
            + $" {it.Money / it.Runs, 6:0} {it.Bought / (float)it.Runs, 4:0.0} {it.Raises, 6} {it.FightsWon, 3}/{it.Fights, -2}"
            + $"  {it.IdleWins.Count} of {it.IdleRuns} {string.Join(", ", it.IdleWins)}"
    );
