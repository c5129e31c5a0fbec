/*
 * Plays a whole fight against the boss of level 5 on the road of level 1. Meet clears the road,
 * sets the boss on it and starts the game. The test then counts his state changes and the player's
 * wounds until his health is gone.
 */
using Ashbrand.Content.GunRun;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shooter;
using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.GunRun;

public class BossTests
{
    const int Level = 5;

    /// <summary>Alone on the road of the first level, 22 metres before the player.</summary>
    static Entity Meet()
    {
        Loop.Reset();
        SavedGame.BeginGun(1);
        GameContent.Register();
        Engine.Scenes.Load(GameModeHelper.ShooterSceneName);
        Play(1);
        // With the other targets gone, nothing else on the road can catch the bullets meant for
        // the boss.
        foreach (var target in Engine.Scenes.All<SliceTargetBase>())
            target.Entity.Remove();
        var boss = Catalog.Load<Entity>(GunBoss.Of(Level))!.Copy();
        boss.Position = new Vector3(0, 0, 22);
        GameStateHandler.Instance!.ChangeGameState(GameState.InGame);
        return boss;
    }

    [Fact]
    public void HeWakesShootsThePlayerBackAndBreaks()
    {
        var boss = Meet();
        var target = boss.Get<SliceTargetBase>()!;
        int hits = 0;
        PlayerManager.Instance!.OnTakeDamage += () => hits++;
        int states = 0;
        // Meet runs no frame after copying the boss, so both counters are in place before his
        // first one.
        boss.Get<ShooterBossController>()!.OnStateChange.Add(_ => states++);
        Play(2.5f);
        Assert.Equal(2, states);
        Assert.True(target.Health < target.StartHealth);
        // He stands still while the boss crosses his line of fire.
        PlayerManager.Instance.UnitManager!.OverrideSpeed(0, true);
        Play(40);
        Assert.True(hits > 0);
        Assert.True(target.Health <= 0);
    }
}
