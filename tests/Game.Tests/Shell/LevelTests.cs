/*
 * Plays levels through a scene put together by hand and checks three things: which touch starts a
 * run, which level comes next, and what progress is saved for the sword and shooter modes. Start
 * registers a scene with its managers and loads it, then Tap or Pointer.Feed imitates a finger
 * while Loop.Frame and Play let time pass. Results are read from the live managers and the save
 * data. A FreshGame has to be made before anything else, because scenes, managers and messages are
 * reached through statics.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Shooter;
using R3;

namespace Ashbrand.Game.Tests.Shell;

public class LevelTests
{
    /// <summary>
    /// The callback runs last in the LevelManager's set-up, so a test can override the three levels
    /// or the history length given here.
    /// </summary>
    static void Start(Action<LevelManager>? set = null)
    {
        var levels = new[] { "A", "B", "C" }.Select(FreshGame.LevelNamed).ToList();
        FreshGame.AddScene(
            GameModeHelper.SwordSceneName,
            FreshGame.Manager<GameStateHandler>(),
            FreshGame.Manager<GameManager>(),
            FreshGame.Manager<PublisherEventManager>(),
            FreshGame.Manager<LevelManager>(manager =>
            {
                manager.levelList = levels;
                manager.previousLevelCount = 3;
                set?.Invoke(manager);
            })
        );
        Scenes.Load(0);
    }

    /// <summary>
    /// Takes two frames, one with the finger down and one with it lifted, so that the release is
    /// not lost in the frame of the press.
    /// </summary>
    static void Tap(float x = 500)
    {
        Pointer.Feed(0, new Vector2(x, 500), true);
        Loop.Frame(FrameSeconds);
        Pointer.Feed(0, new Vector2(x, 500), false);
        Loop.Frame(FrameSeconds);
    }

    [Fact]
    public void AThumbThatCameTooEarlyStartsTheRunBySliding()
    {
        using var game = new FreshGame();
        Start();
        FreshGame.Get<LevelManager>().LoadLevel(0);
        // The finger goes down right after loading and stays down, so the wait that follows holds
        // no new press.
        Pointer.Feed(0, new Vector2(500, 500), true);
        Play(.7f);
        Assert.Equal(GameState.Init, GameStateHandler.Instance!.CurrentState);

        // The same finger, never lifted, moves 100 to the right. That movement has to start the
        // run, since no second press comes.
        Pointer.Feed(0, new Vector2(600, 500), true);
        Loop.Frame(FrameSeconds);
        Assert.Equal(GameState.InGame, GameStateHandler.Instance.CurrentState);
        Pointer.Feed(0, new Vector2(600, 500), false);
    }

    [Fact]
    public void TheFirstTouchThatMeetsNothingStartsTheRun()
    {
        using var game = new FreshGame();
        Start();
        FreshGame.Get<LevelManager>().LoadLevel(0);
        int starts = 0;
        ReactiveMessageHelper.OnEvent<OnFirstTouchREvent>().Subscribe(_ => starts++);
        var state = GameStateHandler.Instance!;

        // This tap comes in the first frames after loading and is ignored. The wait of .6 seconds
        // rules out earliness as the reason for the later refusals.
        Tap();
        Assert.Equal(GameState.Init, state.CurrentState);
        Play(.6f);

        // While the roadmap is open a tap must not start the run. It is closed again so that the
        // button is tested alone.
        ReactiveMessageHelper.Publish(new LevelRoadmapREvent(true));
        Tap();
        ReactiveMessageHelper.Publish(new LevelRoadmapREvent(false));
        var button = Entity.New("Button");
        button.Add<Area>();
        button.Add<Button>(b => b.TakesHits = true);
        Loop.Frame(FrameSeconds);
        Tap(Interface.Size.X / 2);
        // One check covers all three refused taps: too early, over the roadmap and on the button.
        Assert.Equal(0, starts);
        button.Remove();
        Loop.Frame(FrameSeconds);

        Tap();
        // The second tap finds the run already going, so the count of starts must stay at 1.
        Tap();
        Assert.Equal((1, GameState.InGame), (starts, state.CurrentState));
        Assert.True(FreshGame.Get<Level>().IsLevelStarted);
    }

    [Fact]
    public void TheLastDesignedLevelIsFollowedByRandomOnes()
    {
        using var game = new FreshGame();
        // With one tutorial level, index 0 is left out once the order becomes random.
        Start(manager => manager.tutorialLevelCount = 1);
        var (manager, levels) = (FreshGame.Get<GameManager>(), FreshGame.Get<LevelManager>());
        var core = manager.CoreSaveData;
        var played = new List<int>();
        for (int level = 0; level < 30; level++)
        {
            levels.LoadSavedLevel(core);
            played.Add(levels.CurrentLevelIndex);
            manager.ExecuteWinCaseSaveActions();
        }
        // The first three rounds follow the list. The other 27 are enough for both 1 and 2 to turn
        // up, and 0 must not.
        Assert.Equal([0, 1, 2], played[..3]);
        Assert.Equal([1, 2], played[3..].Distinct().Order());
        Assert.Equal((30, true), (core.LevelNumber, core.IsRandom));
    }

    [Fact]
    public void LevelsRememberTheLastOnesAndAWildIndexPlaysTheNearest()
    {
        using var game = new FreshGame();
        Start();
        var levels = FreshGame.Get<LevelManager>();
        int logins = 0;
        ReactiveMessageHelper.OnEvent<QuestEvent>().Subscribe(_ => logins++);
        // With room for three, 0, 1, 2 fill the history and 3 pushes out 0. The last 2 is already
        // there and neither moves nor repeats. Index 3 lies past the end, yet is remembered as it
        // was asked for.
        foreach (int index in new[] { 0, 1, 2, 3, 2 })
            levels.LoadLevel(index);
        Assert.Equal([1, 2, 3], levels.PreviousLevelList);
        levels.LoadLevel(-7);
        Assert.Equal("A (Clone)", FreshGame.Get<Level>().Entity.Name);
        // Five loads in the loop and the one with -7 each send one quest event.
        Assert.Equal(6, logins);
    }

    /// <summary>Behind a single level comes that one again.</summary>
    [Theory]
    [InlineData(2, 0, 1)]
    [InlineData(1, 0, 0)]
    [InlineData(2, -7, 1)]
    public void TheShooterKeepsItsOwnPlace(int count, int saved, int next)
    {
        using var game = new FreshGame();
        // Written before the scene loads, so that GameManager starts from it. LevelIndex belongs
        // to the sword and must still be 2 after a shooter win.
        new LocalDiskSaveManager(SavePathHelper.CorePath).Save(
            new CoreSaveData
            {
                LastGameMode = 1,
                LevelIndex = 2,
                LevelIndexForShooter = saved,
            }
        );
        var list = new List<LevelRoot> { FreshGame.LevelNamed("A"), FreshGame.LevelNamed("B") };
        // A count of 2 keeps both levels, while 1 drops B.
        list.RemoveRange(count, list.Count - count);
        FreshGame.AddScene(
            GameModeHelper.ShooterSceneName,
            FreshGame.Manager<GameManager>(),
            FreshGame.Manager<LevelManagerForShooter>(manager => manager.levelList = list)
        );
        Scenes.Load(0);
        FreshGame.Get<GameManager>().ExecuteWinCaseSaveActions();
        var core = FreshGame.Get<GameManager>().CoreSaveData;
        // From 0 the next of two levels is 1, and with a single level it wraps to 0. A saved -7
        // counts as 0 and so also leads to 1.
        Assert.Equal((1, next), (core.LevelNumberForShooter, core.LevelIndexForShooter));
        Assert.Equal((0, 2), (core.LevelNumber, core.LevelIndex));
    }

    [Fact]
    public void ASavedShooterIsLedToItsSceneBeforeTheWrongOneHasAFrame()
    {
        using var game = new FreshGame();
        new LocalDiskSaveManager(SavePathHelper.CorePath).Save(
            new CoreSaveData { LastGameMode = 1 }
        );
        int first = 0;
        // The sword scene is registered first, so Load(0) enters it although the save names the
        // shooter.
        FreshGame.AddScene(
            GameModeHelper.SwordSceneName,
            FreshGame.Manager<GameManager>(),
            FreshGame.Manager<Counter>(counter => counter.Count = () => first++)
        );
        FreshGame.AddScene(GameModeHelper.ShooterSceneName, FreshGame.Manager<GameManager>());
        Scenes.Load(0);
        Play(.1f);
        Assert.Equal(GameModeHelper.ShooterSceneName, Scenes.Active);
        // The sword scene was left before its managers reached OnManagerStart.
        Assert.Equal(0, first);
    }

    sealed class Counter : ManagerBase
    {
        public Action? Count;

        public override void OnManagerStart() => Count?.Invoke();
    }
}
