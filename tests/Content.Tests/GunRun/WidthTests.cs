/*
 * Checks that an upgrade of 15 in width about doubles the radius of the bullets fired after it.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shooter;
using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.GunRun;

public class WidthTests
{
    /// <summary>
    /// Narrow bullets from before the upgrade may still be flying, hence the widest. Max throws
    /// when there is no bullet, so the gun must be firing already.
    /// </summary>
    static float WidestBullet() =>
        Engine.Scenes.All<Bullet>().Max(bullet => ((Ball)bullet.Get<Collider>()!.Shape!).Radius);

    [Fact]
    public void AGateOfWidthMakesTheNextBulletsWide()
    {
        Loop.Reset();
        SavedGame.BeginGun(1);
        GameContent.Register();
        Engine.Scenes.Load(GameModeHelper.ShooterSceneName);
        Play(1);
        GameStateHandler.Instance!.ChangeGameState(GameState.InGame);
        Play(1);
        float before = WidestBullet();
        PlayerManager.Instance!.UpgradeInGameValues(UpgradeType.Width, 15);
        Play(1);
        Assert.InRange(WidestBullet(), 1.8f * before, 2.2f * before);
    }
}
