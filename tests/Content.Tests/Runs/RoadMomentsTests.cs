/*
 * Checks what the road does with a touch, a pause, a closed stretch and the arch at its end.
 * OpenRoad loads a fresh sword scene, and Start goes on from there with a press that begins the
 * run and stays down. The tests then read the hero, the game state and published events through
 * singletons, so each has to open its own road first.
 */
using Ashbrand.Game;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Tests.Runs;

/// <summary>Moments at which a run begins, stands still and ends.</summary>
public class RoadMomentsTests
{
    static readonly Vector2 onRoad = Engine.Interface.Size * new Vector2(.5f, .4f);

    static Player Hero => Singleton.Get<Player>()!;
    static GameState State => GameStateHandler.Instance!.CurrentState;

    static void OpenRoad()
    {
        Loop.Reset();
        GameContent.Register();
        Engine.Scenes.Load(GameModeHelper.SwordSceneName);
        Play(3);
    }

    static void Start()
    {
        OpenRoad();
        Pointer.Feed(0, onRoad, true);
        Play(.5f);
        Assert.Equal(GameState.InGame, State);
    }

    [Fact]
    public void APressThatSlidesOffAButtonStartsNothing()
    {
        OpenRoad();
        var buttons = Engine.Scenes.Roots.SelectMany(it => it.AllBelow<Button>());
        var place = buttons.First(it => it.Entity.ShownInTree).Get<Area>()!.Rect.Centre;
        Pointer.Feed(0, place, true);
        Play(.1f);
        // No lift comes between the two presses, so this is the same finger sliding from the
        // button to the road. Neither the state nor the hero's sideways place may change.
        Pointer.Feed(0, onRoad, true);
        Play(.2f);
        Assert.Equal((GameState.Init, 0), (State, Hero.Entity.LocalPosition.X));
        // After a lift the same place on the road counts as a new press, and that one starts the
        // run.
        Pointer.Feed(0, onRoad, false);
        Play(.1f);
        Pointer.Feed(0, onRoad, true);
        Play(.1f);
        Assert.Equal(GameState.InGame, State);
    }

    [Fact]
    public void NothingHappensWhileTheGameIsPaused()
    {
        Start();
        Play(3);
        Hero.StunPlayer(-5, 2);
        Play(.1f);
        // The pause comes .1 second after the stun, so it has to hold a hero who was just thrown
        // out of his stride.
        GameStateHandler.Instance!.ChangeGameState(GameState.Paused);
        // Place, durability and the number of things drawn are noted as values; ten seconds of
        // pause must leave all three exactly equal.
        var before = (Hero.Entity.Position, Hero.MeltedSword!.CurrentDurability, Loop.Drawn.Count);
        Play(10);
        Assert.Equal(
            before,
            (Hero.Entity.Position, Hero.MeltedSword!.CurrentDurability, Loop.Drawn.Count)
        );
        GameStateHandler.Instance.ChangeGameState(GameState.InGame);
        Play(3);
        Assert.True(Hero.Entity.Position.Z > before.Position.Z + 5);
    }

    [Fact]
    public void APauseGivesNothingBackThatTheRoadHasClosed()
    {
        Start();
        Singleton.Get<SwordHelperManager>()!.UpgradeHelper();
        var hand = Singleton.Get<InfiniteMainTarget>()!.PlayerSwerveController!;
        var cannon = Engine.Scenes.First<SwordHelperController>()!;
        (bool, bool) WorkAfterPause()
        {
            GameStateHandler.Instance!.ChangeGameState(GameState.Paused);
            Play(.1f);
            GameStateHandler.Instance.ChangeGameState(GameState.InGame);
            // Both are read right after the return to the run, with no frame between, so the
            // result shows what the change of state itself switches on.
            return (!hand.DisableInput, cannon.IsActivated);
        }

        // Hand and cannon are closed by separate means, so each must be opened again by its own
        // counterpart and not by the end of a pause.
        Hero.StopPlayer();
        ReactiveMessageHelper.Publish(new OnSharpenerTriggerEnterREvent());
        Assert.Equal((false, false), WorkAfterPause());
        Hero.StartPlayer();
        ReactiveMessageHelper.Publish(new OnSharpenerTriggerExitREvent());
        Assert.Equal((true, true), WorkAfterPause());
    }

    [Fact]
    public void TheRunGoesOnThroughTheArchAndTheLevelCountsOnce()
    {
        Start();
        var sector = Singleton.Get<SectorManager>()!.CurrentSector!;
        var bus = new BusListener();
        int ends = 0;
        int doors = 0;
        bus.Hear<OnHighScoreEndedREvent>(_ => ends++);
        bus.Hear<OnSectorDoorTriggeredREvent>(_ => doors++);
        float arch = sector.Entity.Position.Z + sector.roadLenght;
        // Four units before the arch are few enough to pass it within the two seconds played next.
        Singleton.Get<InfiniteMainTarget>()!.Entity.SetZ(arch - 4);
        Play(2);
        Assert.True(Hero.Entity.Position.Z > arch);
        // The end is announced once and no door is triggered, so nothing else can count the level
        // a second time.
        Assert.Equal((1, 0), (ends, doors));
        Assert.Equal(1, Singleton.Get<GameManager>()!.CoreSaveData.ActiveLevelNumber);
        Assert.Empty(Log.Errors);
    }
}
