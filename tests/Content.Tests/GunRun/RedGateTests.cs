using Ashbrand.Content.GunRun;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Shooter;
using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.GunRun;

public class RedGateTests
{
    /// <summary>The bullet that turns it is paid for, and those after it raise what it gives.</summary>
    [Fact]
    public void AGatePaysOnceWhenBulletsTurnIt()
    {
        Loop.Reset();
        SavedGame.BeginGun(1);
        GameContent.Register();
        GunLevels.Use(new(1, "DT", Gate: 1, Unit: 100));
        Engine.Scenes.Load(GameModeHelper.ShooterSceneName);
        Play(1);
        var gate = Engine.Scenes.All<UpgradeDoorNew>().First(it => it.startLevel < 0);
        var score = Singleton.Get<ScoreManager>()!.GameScore;
        float before = score.Value;

        Shoot((int)-gate.startLevel - 1);
        Assert.Equal(("-1", before), (gate.upgradeLevelText!.Text, score.Value));
        Shoot(3);
        Assert.Equal(("+2", before + 600), (gate.upgradeLevelText.Text, score.Value));

        void Shoot(int bullets)
        {
            for (int i = 0; i < bullets; i++)
                gate.bulletDetector!.TriggerEnter.Raise(1);
        }
    }
}
