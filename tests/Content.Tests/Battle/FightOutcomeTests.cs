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
        foreach (int boss in new[] { 1, 4, 10, 30, 60 })
        foreach (var hands in new[] { Hands.Idle, Hands.Mad, Hands.Normal, Hands.Good })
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
        Dice.Seed(seed);
        Engine.Scenes.Load(GameModeHelper.BattleSceneName);
        var outcome = new FightPlayer(hands, new Random(seed)).Play();
        Assert.Empty(Log.Errors);
        return outcome;
    }
}
