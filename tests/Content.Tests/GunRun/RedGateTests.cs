/*
 * Checks that hits raise the level of a gate that starts below zero, and that its text follows
 * through zero into the positive.
 */
using Ashbrand.Content.GunRun;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shooter;
using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.GunRun;

public class RedGateTests
{
    [Fact]
    public void BulletsTurnAGateAndRaiseWhatItGives()
    {
        Loop.Reset();
        SavedGame.BeginGun(1);
        GameContent.Register();
        GunLevels.Use(new(1, "DT", Gate: 1, Unit: 100));
        Engine.Scenes.Load(GameModeHelper.ShooterSceneName);
        Play(1);
        var gate = Engine.Scenes.All<UpgradeDoorNew>().First(it => it.startLevel < 0);

        // Each hit adds one: a gate at -10 would get 9 hits to read -1, and three more to read 2.
        Shoot((int)-gate.startLevel - 1);
        Assert.Equal("-1", gate.upgradeLevelText!.Text);
        Shoot(3);
        Assert.Equal("2", gate.upgradeLevelText.Text);

        void Shoot(int bullets)
        {
            for (int i = 0; i < bullets; i++)
                gate.bulletDetector!.TriggerEnter.Raise(1);
        }
    }
}
