/*
 * Follows a run from its end through the offers to the forge, and checks the money, looks and
 * levels that are kept on the way. Start opens a saved game in a folder of its own, BreakSword
 * ends the run, and Tap, Watch and TakeLook answer the offers by touching their buttons. The waits
 * matter, since Tap fails on a button that is hidden or not yet usable. What must survive a closed
 * or dead process is read back from the disk through SavedCore or a new save manager.
 */
using Ashbrand.Game;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.Runs;

/// <summary>From the end of a run to the forge, as a player goes with his finger.</summary>
public sealed class RunEndTests : IDisposable
{
    /// <summary>
    /// Seconds from the broken sword, or from the end of the gun's bonus, until the first offer is
    /// there.
    /// </summary>
    const float UntilAsked = 2.5f;

    /// <summary>An offer opens, and then its way out comes.</summary>
    const float UntilWayOut = 2.1f;

    /// <summary>
    /// The test framework makes a new instance for each test, so each gets an empty folder, and the
    /// folder in use before is noted before Start changes it.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("ashbrand").FullName;
    readonly string folderBefore = Files.Folder;

    static Player Hero => Singleton.Get<Player>()!;
    static ScoreManager Scores => Singleton.Get<ScoreManager>()!;

    /// <summary>
    /// Single throws when no offer or more than one has the title, so a doubled offer fails the
    /// test too.
    /// </summary>
    static PopupOffer Popup(string title) =>
        Engine.Scenes.All<PopupOffer>().Single(popup => popup.GetTitle() == title);

    void Start()
    {
        Loop.Reset();
        // This has to come before BeginAt, so that the save is begun in the test's folder.
        Files.Folder = folder + Path.DirectorySeparatorChar;
        GameContent.Register();
        SavedGame.BeginAt(8);
        Engine.Scenes.Load(GameModeHelper.SwordSceneName);
        Play(5);
        ForgePlayer.MakeWay();
        Pointer.Feed(0, new Vector2(540, 700), true);
        Play(1);
        Pointer.Feed(0, new Vector2(540, 700), false);
        Play(.1f);
    }

    /// <summary>The finger touches the middle of what is seen.</summary>
    static void Tap(Button? button)
    {
        // The pattern is also false for null, so a missing button fails here and not at the next
        // line.
        Assert.True(button is { Usable: true, Entity.ShownInTree: true });
        var place = button.Get<Area>()!.Rect.Centre;
        Pointer.Feed(0, place, true);
        Frames(1);
        Pointer.Feed(0, place, false);
        Frames(1);
    }

    static void Watch(PopupOffer popup, bool toTheEnd = true)
    {
        Tap(popup.rewardedButton!.MyButton);
        Frames(2);
        // The card is looked for only after two frames, because it isn't there at the moment of
        // the tap.
        var card = Engine
            .Scenes.Roots.Select(root => root.Below<AdCardFace>())
            .First(it => it != null);
        // 320 frames are enough for the collect button; after 60 only the way out is tried, which
        // gives no reward.
        Frames(toTheEnd ? 320 : 60);
        Tap(toTheEnd ? card!.collectButton : card!.leaveButton);
        Play(.1f);
    }

    static void TakeLook()
    {
        Tap(Popup("NEW LOOK!").directClaimButton!.MyButton);
        Play(1);
        Tap(Popup("IT IS YOURS!").directClaimButton!.MyButton);
    }

    static void BreakSword()
    {
        Hero.MeltedSword!.SetDurability(Hero.MeltedSword.Durability, 1);
        // The loss is far larger than what the sword has left, so it breaks in one blow.
        Hero.MeltedSword.DecreaseDurability(1000);
        Play(UntilAsked);
    }

    [Fact]
    public void ABrokenSwordCanBeMendedAndTheMoneyMultiplied()
    {
        Start();
        BreakSword();
        // Leaving early must mend nothing, and the offer must still stand for the second try.
        Watch(Popup("SWORD BROKEN!"), toTheEnd: false);
        Assert.False(Hero.MeltedSword!.CurrentDurability > 0);
        Watch(Popup("SWORD BROKEN!"));
        Play(1);
        Assert.True(Hero.MeltedSword!.CurrentDurability > 0);

        // A second time it stays broken.
        Scores.IncreaseScore(1000);
        BreakSword();
        // Both are read before the reward. With 1000 earned and 1995 paid the ratio is 1.995,
        // which Roughly takes for 2.
        var (before, earned) = (Scores.GameScore.Value, Scores.TempLevelScore);
        Watch(Popup("YOU EARNED"));
        float paid = Scores.GameScore.Value - before;
        Assert.Contains(paid / earned, new[] { 1.5f, 2, 3 }, new Roughly());
        Play(4);
        Assert.Equal(GameModeHelper.MeltSceneName, Engine.Scenes.Active);
    }

    /// <summary>The process dies in the middle of a run.</summary>
    [Fact]
    public void NoCrashTakesMoreThanTheLastSecondsOfARun()
    {
        Start();
        Scores.IncreaseScore(10);
        Play(.1f);
        // The small gain may already be on the disk, so only a save made after this one can reach
        // the lower bound below.
        Scores.IncreaseScore(1000);
        float earned = Scores.GameScore.Value;
        Play(2);
        Assert.InRange(SavedCore.Score, earned, Scores.GameScore.Value);
    }

    /// <summary>He closes the window while the reward waits on the card.</summary>
    [Fact]
    public void WhoLeavesWithAWatchedAdFindsHisMoney()
    {
        Start();
        Scores.IncreaseScore(1000);
        Singleton.Get<UIManager>()!.ShowClaimMoreMoneyOffer();
        Play(1);
        Tap(Popup("YOU EARNED").rewardedButton!.MyButton);
        Frames(320);
        float before = Scores.GameScore.Value;
        // The ad has run to its end but nobody has pressed collect, so quitting itself has to pay
        // the reward.
        Loop.Quit();
        var saved = new LocalDiskSaveManager(SavePathHelper.CorePath).Load<CoreSaveData>()!;
        // With a score of 1000, all of it earned in this run, the save must hold between 2500 and
        // 4000: the smallest factor is 1.5 and the largest 3.
        Assert.InRange(saved.Score, before + 1500, before + 3 * before);
    }

    /// <summary>The process dies in the finale.</summary>
    [Fact]
    public void AWonLevelCountsFromTheMomentItIsWon()
    {
        using var play = new Playthrough();
        play.Restart();
        SavedGame.BeginAt(8);
        play.Open();
        bool isOver = false;
        var bus = new BusListener();
        bus.Hear<HorizontalChunkHighScoreEnterREvent>(_ => isOver = true);
        new RoadPlayer().PlayUntil(() => isOver, 150);
        Play(.5f);
        // Read from the disk half a second into the finale, before anything there could be
        // finished or answered.
        Assert.Equal((8, 8), (SavedCore.LevelNumber, SavedCore.TotalSectorLevel));

        play.Restart();
        SavedGame.BeginGun(level: 1);
        Engine.Scenes.Load(0);
        var gunner = new GunRoadPlayer(GunDriver.Normal, seed: 1);
        // The handler may still be null while the scenes change; the pattern counts that as not
        // yet in the bonus.
        while (GameStateHandler.Instance is not { CurrentState: GameState.Bonus })
            gunner.Frame();
        Assert.Equal(1, SavedCore.LevelNumberForShooter);
        Play(2);
        // Who closes the window keeps the way as well.
        Loop.Quit();
        // The same number as before quitting: closing the window must not count the level again.
        Assert.Equal(1, SavedCore.LevelNumberForShooter);
        Assert.InRange(SavedCore.HighDistance, 5, 40);
    }

    /// <summary>
    /// A new manager loads the file at each use, so the tests see what is on the disk and not what
    /// the running game holds.
    /// </summary>
    static CoreSaveData SavedCore =>
        new LocalDiskSaveManager(SavePathHelper.CorePath).Load<CoreSaveData>()!;

    /// <summary>The sixth run fills the picture up.</summary>
    [Fact]
    public void ALookThatIsWonIsWorn()
    {
        Start();
        var game = Singleton.Get<GameManager>()!;
        game.StoreSaveData.SetCosmeticOfferCounter(5);
        // Called after the counter is set, so that the manager works with five runs behind it.
        Singleton.Get<CosmeticOfferManager>()!.EndInitialization();
        BreakSword();
        Play(UntilWayOut);
        Tap(Popup("SWORD BROKEN!").CloseButton);
        // Closing the first offer brings the next one, which again shows its way out only after a
        // while.
        Play(UntilWayOut);
        Tap(Popup("YOU EARNED").CloseButton);
        Play(1);
        TakeLook();
        Assert.Equal("Slime", game.StoreSaveData.HandCurrentCostume);
        Play(4);
        Assert.Equal(GameModeHelper.MeltSceneName, Engine.Scenes.Active);
    }

    /// <summary>The first prize of the gun run is another gun.</summary>
    [Fact]
    public void TheGunRunGivesANewGun()
    {
        Loop.Reset();
        Files.Folder = folder + Path.DirectorySeparatorChar;
        GameContent.Register();
        SavedGame.BeginAt(12, GameModesType.Shooter);
        Engine.Scenes.Load(GameModeHelper.ShooterSceneName);
        for (int i = 0; i < 300; i++)
        {
            Frames(1);
            // Offers that open by themselves are answered as they come, so that none covers those
            // at the end of the run.
            ForgePlayer.Answer(Engine.Scenes.First<PopupOffer>());
        }
        var game = Singleton.Get<GameManager>()!;
        game.StoreSaveData.SetCosmeticOfferCounter(20);
        // The event stands for a finished bonus, so the gun run needn't be played.
        ReactiveMessageHelper.Publish(new OnShooterBonusEndREvent());
        Play(UntilAsked + UntilWayOut);
        Tap(Popup("YOU EARNED").CloseButton);
        Play(1);
        TakeLook();
        Assert.Equal("BrassGun", game.StoreSaveData.CurrentAccessory);
        Play(4);
        Assert.Equal(GameModeHelper.MeltSceneName, Engine.Scenes.Active);
    }

    /// <summary>Money is paid in whole coins.</summary>
    sealed class Roughly : IEqualityComparer<float>
    {
        public bool Equals(float one, float other) => MathF.Abs(one - other) < .01f;

        /// <summary>
        /// Nearly equal numbers can't be given equal hashes by their value, so all share one and
        /// Equals decides.
        /// </summary>
        public int GetHashCode(float _) => 0;
    }

    public void Dispose()
    {
        // The old folder is set again before this one is deleted, so later tests don't save to a
        // place that is gone.
        Files.Folder = folderBefore;
        Directory.Delete(folder, recursive: true);
    }
}
