using Ashbrand.Game.Battle;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Tools;
using Xunit.Abstractions;

namespace Ashbrand.Content.Tests.Battle;

public class FightOutcomeTests(ITestOutputHelper output)
{
    [Fact]
    public void Measure()
    {
        int times = int.Parse(Environment.GetEnvironmentVariable("FIGHTS") ?? "4");
        var watch = System.Diagnostics.Stopwatch.StartNew();
        foreach (
            int boss in (Environment.GetEnvironmentVariable("BOSSES") ?? "1,4,10,30,60")
                .Split(',')
                .Select(int.Parse)
        )
        foreach (
            var hands in new[] { Hands.Idle, Hands.Mad, Hands.Normal, Hands.Good }
                .Skip(int.Parse(Environment.GetEnvironmentVariable("SKIP") ?? "0"))
                .Take(int.Parse(Environment.GetEnvironmentVariable("TAKE") ?? "4"))
        )
        {
            var outcomes = Enumerable
                .Range(0, times)
                .Select(seed => Fight(boss, hands, seed))
                .ToList();
            output.WriteLine(
                $"{boss} {hands.Name}: {100 * outcomes.Count(one => one.Won) / times} %, {outcomes.Average(one => one.Seconds):0} s; {watch.Elapsed.TotalSeconds:0}"
            );
        }
    }

    static FightOutcome Fight(int boss, Hands hands, int seed)
    {
        Loop.Reset();
        Files.Folder = Directory.CreateTempSubdirectory("fight").FullName;
        GameContent.Register();
        SavedGame.BeginAtBoss(boss);
        Catalog
            .Load<BattleBossStatsCatalog>("Battle/Bosses")!
            .battleStatsDataList[boss - 1]
            .power += int.Parse(Environment.GetEnvironmentVariable("MORE") ?? "0");
        Dice.Seed(seed);
        Engine.Scenes.Load(GameModeHelper.BattleSceneName);
        var outcome = new FightPlayer(hands, new Random(seed)).Play();
        Assert.Empty(Log.Errors);
        return outcome;
    }
}
