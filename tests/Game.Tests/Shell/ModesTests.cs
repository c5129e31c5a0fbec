/*
 * Follows the game from scene to scene and checks that the change happens under a fader, which has
 * to be gone again afterwards. Start registers four scenes with the same managers, Say publishes
 * the message that asks for a change, and Play lets the fades run. AssertOpen then compares the
 * active scene and the state of its fader. The last test stays in one scene and follows only the
 * game state through a pause.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Tests.Shell;

public class ModesTests
{
    /// <summary>All four scenes, each with nothing but a fader that starts covered.</summary>
    static void Start()
    {
        foreach (
            string scene in new[]
            {
                GameModeHelper.SwordSceneName,
                GameModeHelper.ShooterSceneName,
                GameModeHelper.MeltSceneName,
                GameModeHelper.BattleSceneName,
            }
        )
            FreshGame.AddScene(
                scene,
                FreshGame.Manager<GameStateHandler>(),
                FreshGame.Manager<GameManager>(),
                MakeInterface,
                FreshGame.Manager<GameModeManager>()
            );
        // Opens the sword scene, the first one registered.
        Scenes.Load(0);
    }

    static ManagerBase MakeInterface()
    {
        var entity = Entity.New("Interface");
        var fader = entity.Add<Fader>(fader =>
        {
            fader.canvasGroup = entity.Add<Group>();
            fader.faderImageList = [entity.Add<Picture>()];
        });
        return entity.Add<UIManager>(ui => ui.fader = fader);
    }

    static void AssertOpen(string scene)
    {
        Assert.Equal(scene, Scenes.Active);
        var fader = FreshGame.Get<UIManager>().Fader!;
        Assert.Equal(0, fader.canvasGroup!.Opacity);
        // Opacity 0 is not enough: the picture itself must be switched off as well.
        Assert.False(fader.faderImageList[0].On);
    }

    /// <summary>
    /// T is inferred from the argument, so the message goes out under its own type, which is what
    /// the bus delivers by.
    /// </summary>
    static void Say<T>(T message)
        where T : ReactiveGameEvent => ReactiveMessageHelper.Publish(message);

    [Fact]
    public void EveryModeIsReachedAndLeftBehindTheCover()
    {
        using var game = new FreshGame();
        Start();
        Play(.6f);
        AssertOpen(GameModeHelper.SwordSceneName);

        Say(new LoadMergeSceneREvent());
        // At .45 seconds the cover is nearly or fully closed. The further .7 seconds cover the
        // scene change and the opening.
        Play(.45f);
        Assert.InRange(FreshGame.Get<UIManager>().Fader!.canvasGroup!.Opacity, .9f, 1);
        Play(.7f);
        AssertOpen(GameModeHelper.MeltSceneName);

        // The message only says that the melting is over. Where to go next is taken from the
        // target mode, which therefore has to be set first.
        GameModeHelper.ChangeTargetGameMode(GameModesType.Shooter);
        Say(new MeltSequenceFinishedREvent());
        Play(1.2f);
        AssertOpen(GameModeHelper.ShooterSceneName);

        // A paused game changes scenes too.
        Clock.Scale = 0;
        GameModeHelper.OpenBattleScene();
        // Game time stands still here, so the fade must advance on unscaled time. Otherwise the
        // remaining .6 seconds would be too short to arrive.
        Play(.6f);
        Clock.Scale = 1;
        Play(.6f);
        AssertOpen(GameModeHelper.BattleSceneName);
        Assert.Equal(GameModesType.Battle, GameModeHelper.CurrentGameMode);

        GameModeHelper.ChangeTargetGameMode(GameModesType.Sword);
        Say(new OnBattleAreaClosedREvent());
        Play(1.2f);
        AssertOpen(GameModeHelper.SwordSceneName);
        Assert.Empty(Log.Errors);
    }

    /// <summary>
    /// The first number is how long the opening fade has run when a change is asked for, the second
    /// how long until it is asked for again. In the first row both requests fall into the opening
    /// with no time between them; in the last the opening is already over.
    /// </summary>
    [Theory]
    [InlineData(.1f, 0)]
    [InlineData(.4f, .2f)]
    [InlineData(.6f, .3f)]
    public void NoCoverStaysWhenTheSceneChangesDuringAnotherFade(float first, float second)
    {
        using var game = new FreshGame();
        Start();
        Play(first);
        Say(new LoadMergeSceneREvent());
        Play(second);
        Say(new LoadMergeSceneREvent());
        Play(2);
        AssertOpen(GameModeHelper.MeltSceneName);
        // An ordinary change must still work after the overlap. No target mode was chosen, so it
        // leads to the sword.
        Say(new MeltSequenceFinishedREvent());
        Play(1.2f);
        AssertOpen(GameModeHelper.SwordSceneName);
    }

    /// <summary>Nobody loads a level there who would open it.</summary>
    [Fact]
    public void ARestartWithoutALevelManagerOpensTheCoverAgain()
    {
        using var game = new FreshGame();
        Start();
        Play(.6f);
        FreshGame.Get<GameManager>().RestartLevelClicked();
        Play(.25f);
        // Proves that a fade did begin, as the final check would also pass if the restart had done
        // nothing.
        Assert.True(FreshGame.Get<UIManager>().Fader!.canvasGroup!.Opacity > 0);
        Play(2);
        AssertOpen(GameModeHelper.SwordSceneName);
    }

    [Fact]
    public void SettingsPauseTheRunAndGiveItBack()
    {
        using var game = new FreshGame();
        Start();
        var state = GameStateHandler.Instance!;
        var told = new List<GameState>();
        state.OnGameStateChanged += told.Add;
        state.ChangeGameState(GameState.InGame);
        state.ChangeGameState(GameState.Paused);
        // Pausing twice must count once. If the repeat were taken, PreviousState would become
        // Paused and the next line could not lead back to InGame.
        state.ChangeGameState(GameState.Paused);
        state.ChangeGameState(state.PreviousState);
        Assert.Equal([GameState.InGame, GameState.Paused, GameState.InGame], told);
    }
}
