using Ashbrand.Game.Flow;

namespace Ashbrand.Content.Tests.Scenes;

public class GameFlowTests
{
    static void Play(float seconds)
    {
        for (int frame = 0; frame < seconds * 60; frame++)
            Loop.Frame(1 / 60f);
    }

    static void Tap(Vector2 place)
    {
        Pointer.Feed(0, place, true);
        Play(.05f);
        Pointer.Feed(0, place, false);
        Play(.05f);
    }

    [Fact]
    public void The_game_comes_up_and_the_first_touch_starts_the_run()
    {
        Loop.Reset();
        GameContent.Register();
        Engine.Scenes.Load(0);
        Play(2.8f);
        Assert.Equal(GameModeHelper.SwordSceneName, Engine.Scenes.Active);
        Play(1);
        Assert.Equal(GameState.Init, GameStateHandler.Instance!.CurrentState);
        // Where no button is.
        Tap(Engine.Interface.Size * new Vector2(.5f, .4f));
        Assert.Equal(GameState.InGame, GameStateHandler.Instance.CurrentState);
        Play(3);
        Assert.Empty(Log.Errors);
    }
}
