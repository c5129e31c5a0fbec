using System.Globalization;
using Ashbrand.Content.GunRun;
using Ashbrand.Tools;

// Measures the levels of the gun run: simple players play them through the whole game.
// dotnet run -c Release --project tools/GunLevels -- normal 1-60 20

const string Use = """
    GunLevels [player] [levels] [runs] [ore]
    player: idle, clumsy, normal, good; levels: 1-60 or 5; runs of each level: 20; ore: 10
    GunLevels fit [levels] [runs]
    searches the number on the gates and the unit of reward anew, as rows for the plan; 30 runs tell enough
    """;

// An unchanged gun breaks so many walls on the first level, and so many more on each other one, up to the last
// for which that holds: by then nobody's gun is unchanged.
const float FirstWalls = 5.6f;
const float MoreWalls = .2f;
const int LastThatEases = 30;
const float NearEnough = .4f;
const int MostOnGate = 50;
const int UsualOre = 10;
const float UsualMoney = 15500;
const int Podiums = 5;

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
string word = args.ElementAtOrDefault(0) ?? "";
GunDriver[] drivers = [GunDriver.Idle, GunDriver.Clumsy, GunDriver.Normal, GunDriver.Good];
var driver = Array.Find(drivers, it => it.Name == word);
string[] ends = (args.ElementAtOrDefault(1) ?? "1-60").Split('-');
if (
    (driver == null && word != "fit")
    || !int.TryParse(ends[0], out int first)
    || !int.TryParse(ends[^1], out int last)
)
{
    Console.Error.WriteLine(Use);
    return 2;
}
int runs = int.TryParse(args.ElementAtOrDefault(2), out int count) ? count : 20;
int ore = int.TryParse(args.ElementAtOrDefault(3), out int level) ? level : UsualOre;
var plans = GunLevelPlan.All.Where(plan => plan.Number >= first && plan.Number <= last);

if (driver == null)
{
    foreach (var plan in plans)
        Fit(plan);
    return 0;
}
Console.WriteLine("level  falls %  seconds  money  walls  second gun %  helper %  turned gates");
foreach (var plan in plans)
{
    var all = Play(driver, plan);
    var won = all.Where(run => run.IsWon).DefaultIfEmpty().ToList();
    int Share(Func<PlayedGunRun, bool> holds) => 100 * all.Count(holds) / all.Count;
    Console.WriteLine(
        $"{plan.Number, 5} {Share(run => !run.IsWon), 8} {won.Average(run => run.Seconds), 8:0}"
            + $" {won.Average(run => run.Money), 6:0} {won.Average(run => run.Walls), 6:0.0}"
            + $" {Share(run => run.HasSecondGun), 13} {Share(run => run.HasHelper), 9}"
            + $" {all.Average(run => run.TurnedGates), 6:0.0} of {all[0].RedGates}"
    );
}
return 0;

List<PlayedGunRun> Play(GunDriver driver, GunLevelPlan plan) =>
    [
        .. Enumerable
            .Range(0, runs)
            .Select(seed => PlayedGunRun.Of(driver, plan, seed + 100 * plan.Number, ore, Podiums)),
    ];

// Higher numbers carry farther, so the right one lies between one that is too low and one too high.
void Fit(GunLevelPlan plan)
{
    float goal = FirstWalls + MoreWalls * (Math.Min(plan.Number, LastThatEases) - 1);
    var (low, high) = (0, Math.Min(2 * plan.Gate + 10, MostOnGate + 1));
    var best = plan;
    float nearest = float.MaxValue;
    for (int gate = plan.Gate; high - low > 1; gate = (low + high) / 2)
    {
        var won = Play(GunDriver.Normal, plan with { Gate = gate }).Where(run => run.IsWon);
        float walls = won.Average(run => (float)run.Walls);
        if (walls < goal)
            low = gate;
        else
            high = gate;
        if (MathF.Abs(walls - goal) >= nearest)
            continue;
        nearest = MathF.Abs(walls - goal);
        float unit = plan.Unit * UsualMoney / won.Average(run => run.Money);
        best = plan with { Gate = gate, Unit = 5 * (int)MathF.Round(unit / 5) };
        if (nearest < NearEnough)
            break;
    }
    Console.WriteLine($"{best.Number, -3} {best.Stretches, -12} {best.Gate, -3} {best.Unit}");
}
