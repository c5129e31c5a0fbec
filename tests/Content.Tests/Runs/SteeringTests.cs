/*
 * Compares four kinds of player on the same three levels, to show that steering pays. One Play
 * runs a single level from a fresh game, the other adds the levels up to a share cut, money and
 * lost runs, and the test holds these against bounds and against each other.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Tools;
using Xunit.Abstractions;

namespace Ashbrand.Content.Tests.Runs;

/// <summary>
/// The thumb decides. The bounds leave room for luck and for other roads; `tools/Steering` measures more
/// players and levels.
/// </summary>
public class SteeringTests(ITestOutputHelper output)
{
    static readonly int[] levels = [3, 7, 11];

    [Fact]
    public void WhoSteersCutsMoreEarnsMoreAndKeepsTheSword()
    {
        var idle = Play(RoadPlayer.Idle);
        var clumsy = Play(RoadPlayer.Clumsy);
        var normal = Play(RoadPlayer.Normal);
        var good = Play(RoadPlayer.Good);

        Assert.InRange(idle.Cut, .25f, .55f);
        Assert.InRange(clumsy.Cut, .65f, .9f);
        Assert.InRange(normal.Cut, .72f, .95f);
        Assert.InRange(good.Cut, .85f, 1);
        // Neighbours may swap places by a little: good at .90 passes against normal at .91, but
        // not at .88.
        Assert.True(good.Cut > normal.Cut - .02f && normal.Cut > clumsy.Cut - .05f);
        Assert.True(idle.Money < .55f * normal.Money);
        // Nobody loses level 3, and levels 7 and 11 break the sword of who never steers.
        Assert.Equal((2, 0), (idle.Lost, good.Lost));
    }

    (float Cut, float Money, int Lost) Play(RoadPlayer.Kind kind)
    {
        var runs = levels.Select(level => Play(kind, level)).ToList();
        // Levels with more targets weigh more: 8 of 10 and 30 of 40 give .76, not the mean of
        // .775.
        float cut = (float)runs.Sum(run => run.Cut) / runs.Sum(run => run.Targets);
        float money = runs.Sum(run => run.Money);
        int lost = runs.Count(run => !run.IsWon);
        output.WriteLine($"{kind.Name}: {cut:P0} cut, {money:0} money, {lost} lost");
        return (cut, money, lost);
    }

    static PlayedRun Play(RoadPlayer.Kind kind, int level)
    {
        Loop.Reset();
        GameContent.Register();
        // Seeded by level alone and before the scene loads, so each kind of player starts from the
        // same luck.
        Dice.Seed(level);
        SavedGame.BeginAt(level);
        Engine.Scenes.Load(GameModeHelper.SwordSceneName);
        var player = new RoadPlayer(kind, level);
        Assert.True(player.PlayUntil(() => Singleton.Get<Player>()?.MeltedSword != null, 5));
        return PlayedRun.Of(player);
    }
}
