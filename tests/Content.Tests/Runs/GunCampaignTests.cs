/*
 * Plays the gun's levels from the saved start through the finale to the forge, and checks
 * progress, pay and what is kept on disk. Await runs frames until a screen or state is there, and
 * Play then drives one run with a GunRoadPlayer and tells a win from a fall by its result. IsReady
 * has to hold before Play, or the run's managers may not be there yet. The tests cover the whole
 * campaign, the change between gun and sword, a trial of the gun, an idle player and a new try
 * after a fall.
 */
using Ashbrand.Content.GunRun;
using Ashbrand.Game;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Shooter;
using Ashbrand.Game.Sword;
using Ashbrand.Tools;
using Xunit.Abstractions;

namespace Ashbrand.Content.Tests.Runs;

/// <summary>The gun's levels, played through the whole game by somebody who only has a finger.</summary>
public class GunCampaignTests(ITestOutputHelper output)
{
    const int Levels = GunLevelPlan.Designed;

    /// <summary>Without a hole.</summary>
    const int SafeLevels = 3;
    /// <summary>
    /// Seconds of game time for one run including its finale; beyond that the level counts as
    /// endless.
    /// </summary>
    const float LongestRun = 130;
    const float LongestChange = 20;

    static CoreSaveData Core => Playthrough.Game.CoreSaveData;

    /// <summary>
    /// An active scene is not enough: the run must still be waiting to begin, and the player must
    /// have gun settings.
    /// </summary>
    static bool IsReady() =>
        Engine.Scenes.Active == GameModeHelper.ShooterSceneName
        && GameStateHandler.Instance is { CurrentState: GameState.Init }
        && PlayerManager.Instance is { CurrentGunSettings: not null };

    /// <summary>
    /// Tests the condition before each frame, so one that already holds costs no time. An offer
    /// that pops up is answered on the way, since it could otherwise stand before the awaited
    /// screen until the limit.
    /// </summary>
    static void Await(Func<bool> holds, string otherwise)
    {
        for (float time = 0; !holds(); time += 1 / 60f)
        {
            Assert.True(time < LongestChange, otherwise);
            Loop.Frame(1 / 60f);
            ForgePlayer.Answer(Engine.Scenes.First<Game.Store.PopupOffer>());
        }
    }

    /// <summary>Seconds until the finale, or null after a fall.</summary>
    static float? Play(GunDriver driver, int seed)
    {
        bool isWon = false;
        // Zero means that the finale has not begun.
        float finale = 0;
        var bus = new BusListener();
        bus.Hear<OnShooterBonusStartedREvent>(_ => finale = Clock.Now);
        bus.Hear<OnShooterBonusEndREvent>(_ => isWon = true);
        var player = new GunRoadPlayer(driver, seed);
        float start = Clock.Now;
        while (!isWon)
        {
            Assert.True(Clock.Now - start < LongestRun, $"Level {Number} has no end.");
            player.Frame();
            // The finished state counts as a fall only before the finale. After it the loop waits
            // for the end of the bonus, so a won run is never reported as null.
            if (finale == 0 && GameStateHandler.Instance!.CurrentState == GameState.Finished)
                return null;
        }
        // Lifts the finger, so that it isn't still down when the next screen comes.
        Pointer.Feed(0, default, false);
        // The length of the road alone; the bonus after it is not counted.
        return finale - start;
    }

    /// <summary>
    /// Counts from one, while the save counts from zero: a saved 0 is level 1. A win moves it on,
    /// so callers who need the level just played must read it beforehand.
    /// </summary>
    static int Number => Core.LevelNumberForShooter + 1;

    [Fact]
    public void EveryDesignedLevelWithAMeltAfterEach()
    {
        using var play = new Playthrough();
        play.Restart();
        SavedGame.BeginGun(level: 1);
        Engine.Scenes.Load(0);
        int falls = 0;
        float best = 0;
        while (true)
        {
            Await(IsReady, "No level begins.");
            if (Number > Levels)
                break;
            int level = Number;
            // Read anew for each try, so what a fallen run earned doesn't count towards the pay of
            // the winning one.
            float money = Playthrough.Money;
            // Each fall changes the seed, so that a new try isn't the same drive again: level 7
            // after two falls gets 207.
            if (Play(GunDriver.Normal, level + 100 * falls) is not { } seconds)
            {
                Assert.True(level > SafeLevels, $"Nobody falls on level {level}.");
                // Falls are summed over the whole campaign, not per level, and must stay below a
                // third of the number of levels.
                Assert.True(++falls < Levels / 3, $"Stuck at level {level}.");
                Await(
                    () => Singleton.Get<UIManager>()!.restartButton!.Entity.ShownInTree,
                    "There is no way to try again."
                );
                Singleton.Get<UIManager>()!.restartButton!.Press();
                // Goes back to waiting for a ready run; the level's number has not moved.
                continue;
            }
            Assert.InRange(seconds, 33, 70);
            Assert.Equal(level + 1, Number);
            Assert.True(Core.HighDistance >= best, "A best distance never falls.");
            best = Core.HighDistance;
            output.WriteLine(
                $"{level, 2} {seconds, 3:0} s +{Playthrough.Money - money, 5:0} best {best:0} "
                    + $"podiums {Core.LevelEndCompleteCount} "
                    + $"ores {string.Join(' ', Playthrough.Game.OreSaveData.EquippedOreSlots.Select(slot => slot.OreLevel))}"
            );
            Assert.InRange(Playthrough.Money - money, 8000, 40000);
            Await(
                () => Engine.Scenes.Active == GameModeHelper.MeltSceneName,
                $"Level {level} doesn't lead to the forge."
            );
            // The scene may be active before its merge screen exists, and the melt needs that
            // screen.
            Await(() => Singleton.Get<MergeUI>() != null, "The forge stays shut.");
            play.Melt();
        }
        // Past the last designed level the save has to be switched to random ones.
        Assert.True(Core.IsRandomForShooter);
        Assert.True(Core.LevelEndCompleteCount > 0, "Nobody has seen a podium.");
        // The sword's road is where it was.
        Assert.Equal(60, Core.LevelNumber);
        Assert.Empty(Log.Errors);
    }

    /// <summary>
    /// Waits until the choice is visible, then presses the weapon's button. Single throws unless
    /// exactly one button stands for that weapon.
    /// </summary>
    static void Choose(SwordModeTypes weapon)
    {
        Await(
            () => Singleton.Get<SwordModeManager>() is { uiRoot.ShownInTree: true },
            "There is nothing to choose."
        );
        Singleton
            .Get<SwordModeManager>()!
            .swordModeButtonList.Single(it => it.targetSwordMode == weapon)
            .swordModeButton!.Press();
        Assert.Equal(weapon, SwordModeHelper.CurrentSwordMode);
    }

    [Fact]
    public void WhoTakesTheGunAtTheForgeFindsHisSwordWhereItWas()
    {
        // Counted from one; the save holds 60 for it, hence the subtractions below.
        const int SwordLevel = 61;
        using var play = new Playthrough();
        play.Restart();
        SavedGame.BeginAt(SwordLevel);
        Engine.Scenes.Load(GameModeHelper.MeltSceneName);
        Choose(SwordModeTypes.Shooter);
        play.Melt();
        Await(IsReady, "The gun has no road.");
        Assert.Equal(1, Number);
        Assert.NotNull(Play(GunDriver.Normal, seed: 1));
        // The win moves the gun from level 1 to 2 and leaves the sword's number alone.
        Assert.Equal((2, SwordLevel - 1), (Number, Core.LevelNumber));

        Await(() => Singleton.Get<MergeUI>() != null, "No way leads to the forge.");
        Choose(SwordModeTypes.Sword);
        play.Melt();
        play.AwaitRun();
        Assert.Equal(GameModeHelper.SwordSceneName, Engine.Scenes.Active);
        Assert.Equal(SwordLevel - 1, Core.LevelNumber);
        play.PlayRun();
        // The other way round: a run with the sword must not move the gun's level.
        Assert.Equal(2, Number);
        Assert.Empty(Log.Errors);
    }

    /// <summary>Whose ores are too low for the gun is lent one, and keeps nothing of its run.</summary>
    [Theory]
    [InlineData(5, 0)]
    [InlineData(61, 1)]
    public void ACuriousPlayerMayTryTheGun(int swordLevel, int levelsKept)
    {
        using var play = new Playthrough();
        play.Restart();
        SavedGame.BeginAt(swordLevel);
        Content.Scenes.Trial.Begin(GameModeHelper.ShooterSceneName);
        Engine.Scenes.Load(GameModeHelper.ShooterSceneName);
        Await(IsReady, "It doesn't begin.");
        // The same range holds for both players, so the one with low ores must have been lent
        // enough power.
        Assert.InRange(PlayerManager.Instance!.PowerLevel, 12, 16);
        Assert.NotNull(Play(GunDriver.Normal, seed: 1));
        // Closes the game first, so that the files are read as the next start would find them.
        Loop.Quit();

        var core = new LocalDiskSaveManager(SavePathHelper.CorePath).Load<CoreSaveData>()!;
        Assert.Equal(levelsKept, core.LevelNumberForShooter);
        Assert.Equal(levelsKept > 0, core.Score > 0);
        var ores = new LocalDiskSaveManager(SavePathHelper.OrePath).Load<OreSaveData>()!;
        // For the player at level 5 at least one equipped ore on disk must still be below 9, which
        // shows that the loan was not saved.
        Assert.Equal(levelsKept > 0, ores.EquippedOreSlots.All(slot => slot.OreLevel >= 9));
    }

    /// <summary>Of all that stands on the first level a quarter; the first hole ends it.</summary>
    [Fact]
    public void StandingStillDoesnTWin()
    {
        using var play = new Playthrough();
        foreach (int level in new[] { 1, 4 })
        {
            play.Restart();
            SavedGame.BeginGun(level);
            Engine.Scenes.Load(0);
            Await(IsReady, "It doesn't begin.");
            float before = Playthrough.Money;
            var seconds = Play(GunDriver.Idle, seed: 1);
            // Without steering, level 1 still reaches its finale and gives a time, while level 4
            // ends in a fall and gives null.
            Assert.Equal(level == 4, seconds == null);
            // A quarter of 26500 is 6625; the lower bound demands that even an idle player earns
            // something.
            Assert.InRange(Playthrough.Money - before, 1, 26500 / 4f);
        }
    }

    [Fact]
    public void AfterAFallTheNextRunInvitesLikeTheFirst()
    {
        using var play = new Playthrough();
        play.Restart();
        SavedGame.BeginGun(level: 4);
        Engine.Scenes.Load(0);
        Await(IsReady, "It doesn't begin.");
        Assert.Null(Play(GunDriver.Idle, seed: 1));
        var ui = Singleton.Get<UIManager>()!;
        Await(() => ui.restartButton!.Entity.ShownInTree, "There is no way to try again.");
        // The invitation must be gone after the fall, or finding it after the restart would prove
        // nothing.
        Assert.False(ui.tutorialObj!.Shown);
        ui.restartButton!.Press();
        Await(() => IsReady() && ui.tutorialObj.ShownInTree, "Nothing says how to begin.");
        Await(
            () => Singleton.Get<StartUpgradeManager>() is { buttonsRoot.ShownInTree: true },
            "There is no boost."
        );
    }
}
