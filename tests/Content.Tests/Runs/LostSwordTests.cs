/*
 * Breaks the sword at awkward moments, in a boss fight or at the door of the finale, and checks
 * the level, the boss and the retry count afterwards. RunTo plays a level until a given event;
 * then a test weakens or breaks the sword, perhaps revives the hero, and compares the records in
 * memory or on disk. The test class holds one Playthrough and one RoadPlayer, and xUnit makes a
 * new instance for each test, so neither files nor the finale flag carry over.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;
using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.Runs;

/// <summary>The sword breaks just when something else lets the run go on.</summary>
public sealed class LostSwordTests : IDisposable
{
    const float LongestRun = 90;

    readonly Playthrough play = new();
    readonly RoadPlayer player = new();
    bool isInFinale;

    public void Dispose() => play.Dispose();

    static Player Hero => Singleton.Get<Player>()!;
    static BossTarget? Boss => Engine.Scenes.First<BossTarget>();

    /// <summary>
    /// Listens only once the run is open, so the awaited event must come after that. The finale is
    /// noted along the way and stays noted for the rest of the test.
    /// </summary>
    void RunTo<T>(int level)
        where T : ReactiveGameEvent
    {
        play.Restart();
        SavedGame.BeginAt(level);
        play.Open();
        bool isThere = false;
        var bus = new BusListener();
        bus.Hear<T>(_ => isThere = true);
        bus.Hear<HorizontalChunkHighScoreEnterREvent>(_ => isInFinale = true);
        Assert.True(player.PlayUntil(() => isThere, LongestRun));
    }

    /// <summary>
    /// Leaves the full durability as it was and only the current one at a hundredth of a point, so
    /// the next hit breaks the sword.
    /// </summary>
    static void Weaken() => Hero.MeltedSword!.SetDurability(Hero.MeltedSword.Durability, .01f);

    /// <summary>Bosses, levels.</summary>
    static (int, int) Won(CoreSaveData core) => (core.BossLevel, core.LevelNumber);

    /// <summary>
    /// Reads the file again at each use, so it shows what would survive if the process died now.
    /// </summary>
    static CoreSaveData Saved =>
        new LocalDiskSaveManager(SavePathHelper.CorePath).Load<CoreSaveData>()!;

    [Fact]
    public void WhoFallsWithTheBossHasWonTheLevelAndNeedsANewSwordForTheFinale()
    {
        RunTo<OnBossBattleStartedREvent>(10);
        var (bosses, levels) = Won(Records.Core);
        // Boss and sword are both one touch from their end, so that they fall together.
        Boss!.SliceTarget!.CurrentHealth = .01f;
        Weaken();
        Assert.True(player.PlayUntil(() => Boss == null, 5));
        Play(3);
        Assert.False(isInFinale);
        Assert.Equal((bosses + 1, levels + 1), Won(Saved));
        Hero.RevivePlayer(50);
        bool isOver = false;
        var bus = new BusListener();
        bus.Hear<OnHighScoreEndedREvent>(_ => isOver = true);
        Assert.True(player.PlayUntil(() => isOver, 30));
        // The finale played with the new sword must not count the same win twice.
        Assert.Equal((bosses + 1, levels + 1), Won(Saved));
    }

    /// <summary>The process dies; nobody is told.</summary>
    [Fact]
    public void ABossAndHisLevelAreSavedTogether()
    {
        RunTo<OnBossBattleStartedREvent>(10);
        var (bosses, levels) = Won(Saved);
        // Stops at the first change on disk. Were the boss written before the level, this would
        // catch (bosses + 1, levels) and the comparison below would fail.
        player.PlayUntil(() => Won(Saved) != (bosses, levels), LongestRun);
        Assert.False(isInFinale);
        Assert.Equal((bosses + 1, levels + 1), Won(Saved));
    }

    [Fact]
    public void ANewSwordDoesNotPassTheBoss()
    {
        RunTo<OnBossBattleStartedREvent>(10);
        BreakSword();
        Play(1);
        Hero.RevivePlayer(100);
        Play(1.5f);
        // The boss must still stand, with the hero more than 2 short of him.
        Assert.True(Boss is { } boss && Hero.Entity.Position.Z < boss.Entity.Position.Z - 2);
    }

    [Fact]
    public void EachRunLostToABossStrengthensTheNextOneUntilHeFalls()
    {
        RunTo<OnFirstTouchREvent>(10);
        BreakSword();
        // The loss is counted as soon as the sword breaks, before it is known whether the hero
        // gets up.
        Assert.Equal(1, Records.Core.LastBossRetryCount);
        // Who gets up again hasn't lost, and goes on as he was.
        Hero.RevivePlayer(50);
        Play(.1f);
        Assert.Equal((0, 1), (Records.Core.LastBossRetryCount, Hero.MeltedSword!.BossHelp));
        BreakSword();

        // Closed over the broken sword.
        play.Restart();
        play.Open();
        Play(.5f);
        float help = Hero.MeltedSword!.BossHelp;
        // One lost run raises the help from 1 to about 1.833.
        Assert.Equal(1 + 2.5f / 3, help, .001f);
        float power = Hero.MeltedSword.Power;
        BreakSword();
        Hero.RevivePlayer(50);
        Play(.1f);
        // Reviving within the run must neither add to the help nor take it away.
        Assert.Equal((help, power), (Hero.MeltedSword!.BossHelp, Hero.MeltedSword.Power));

        // Announces the boss's death without a fight, as only the reset of the count is tested
        // here.
        ReactiveMessageHelper.Publish(new OnBossDeathREvent(null!));
        Assert.Equal(0, Records.Core.LastBossRetryCount);
    }

    static void BreakSword()
    {
        Hero.MeltedSword!.DecreaseDurability(float.MaxValue);
        Play(.1f);
    }

    [Fact]
    public void NothingBreaksItInTheDoorOfAFinale()
    {
        RunTo<HorizontalChunkHighScoreEnterREvent>(8);
        // The same blow that BreakSword deals, but here some durability has to remain.
        Hero.MeltedSword!.DecreaseDurability(float.MaxValue);
        Assert.True(Hero.MeltedSword.CurrentDurability > 0);
    }
}
