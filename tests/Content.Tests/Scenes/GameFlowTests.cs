/*
 * Starts the game from its first scene and checks that it comes to the sword road, waits there,
 * and begins the run at a touch.
 */
using Ashbrand.Game.Flow;

namespace Ashbrand.Content.Tests.Scenes;

public class GameFlowTests
{
    static void Tap(Vector2 place)
    {
        Pointer.Feed(0, place, true);
        Play(.05f);
        Pointer.Feed(0, place, false);
        Play(.05f);
    }

    [Fact]
    public void TheGameComesUpAndTheFirstTouchStartsTheRun()
    {
        Loop.Reset();
        GameContent.Register();
        Engine.Scenes.Load(0);
        Play(2.8f);
        Assert.Equal(GameModeHelper.SwordSceneName, Engine.Scenes.Active);
        Play(1);
        // A second without any touch has passed, so the run must not have begun by itself.
        Assert.Equal(GameState.Init, GameStateHandler.Instance!.CurrentState);
        // Where no button is.
        Tap(Engine.Interface.Size * new Vector2(.5f, .4f));
        Assert.Equal(GameState.InGame, GameStateHandler.Instance.CurrentState);
        Play(3);
        Assert.Empty(Log.Errors);
    }
}
