/*
 * Checks that a gate tied to a wall gives the second gun only if the wall has fallen, and that
 * running through logs no errors in either case.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shooter;
using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.GunRun;

public class SecondGunTests
{
    /// <summary>The wall lies behind the player, the gate before him.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheGateOpensOnlyWithItsWall(bool wallFalls)
    {
        Loop.Reset();
        SavedGame.BeginGun(1);
        GameContent.Register();
        Engine.Scenes.Load(GameModeHelper.ShooterSceneName);
        Play(1);
        var walled = Catalog.Load<Entity>("GunRun/Second gun")!.Copy();
        walled.Position = new Vector3(0, 0, -2);
        // One hit of 1000 fells the wall before the run starts, so the player needs no shot of his
        // own.
        if (wallFalls)
            walled.Below<WallObstacle>()!.bulletDetector!.TriggerEnter.Raise(1000);
        GameStateHandler.Instance!.ChangeGameState(GameState.InGame);
        Play(1);
        Assert.Equal(wallFalls, PlayerManager.Instance!.IsEnableDualHand);
        Assert.Empty(Log.Errors);
    }
}
