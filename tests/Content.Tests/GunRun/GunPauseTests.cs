/*
 * Checks that resuming from a pause keeps the camera state that was set before it, instead of
 * going back to the usual view of the running game.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Shooter;
using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.GunRun;

public class GunPauseTests
{
    [Fact]
    public void APauseInTheAirLeavesTheViewToTheJump()
    {
        Loop.Reset();
        SavedGame.BeginGun(1);
        GameContent.Register();
        Engine.Scenes.Load(GameModeHelper.ShooterSceneName);
        Play(1);
        var state = GameStateHandler.Instance!;
        state.ChangeGameState(GameState.InGame);
        Play(1);
        var cameras = Singleton.Get<StateDrivenCameraManager>()!;
        Assert.Equal(VelmorCameraState.Game, cameras.CurrentState);

        // No jump takes place; the state is set by hand. The check follows the resume without a
        // frame between, so it sees what the change itself does.
        cameras.ChangeCameraState(VelmorCameraState.Special1);
        state.ChangeGameState(GameState.Paused);
        Play(.1f);
        state.ChangeGameState(GameState.InGame);
        Assert.Equal(VelmorCameraState.Special1, cameras.CurrentState);
    }
}
