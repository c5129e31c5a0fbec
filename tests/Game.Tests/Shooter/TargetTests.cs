/*
 * Checks how slice targets take damage, pay out, throw back the player and lose parts. A Gunner is
 * made first in each test, then AddTarget builds the target, and hits are raised straight on its
 * detectors, so no bullet has to fly. The expected healths rest on the remote balance, which adds
 * 7 when it is not set.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Game.Tests.Shooter;

public class TargetTests
{
    static ScoreManager AddMoney()
    {
        var money = Entity.New("money").Add<ScoreManager>();
        money.Construct();
        return money;
    }

    /// <summary>
    /// The detectors sit on the target's own entity and are assigned before `set` runs, so a test
    /// may override any value here or hang children on `bulletDetector.Entity`.
    /// </summary>
    static SliceTargetBase AddTarget(Action<SliceTargetBase>? set = null)
    {
        var entity = Entity.New("target");
        return entity.Add<SliceTargetBase>(target =>
        {
            target.playerDetector = entity.Add<PlayerDetector>();
            target.bulletDetector = entity.Add<BulletDetector>();
            target.rewardValue = 10;
            set?.Invoke(target);
        });
    }

    static void Shoot(SliceTargetBase target, params ReadOnlySpan<float> damages)
    {
        foreach (float damage in damages)
            target.bulletDetector!.TriggerEnter.Raise(damage);
    }

    [Theory]
    [InlineData("7", 2, 9)]
    [InlineData("-10", 2, 1)]
    [InlineData("no number", 2, 9)]
    public void EveryTargetIsALittleTougher(string balance, float health, float starts)
    {
        _ = new Gunner();
        // The balance is added to the designed health: 2 + 7 = 9. 2 - 10 would be -8, but a target
        // starts with at least 1. Unreadable text counts as 7.
        Remote.Set("v11_shooter_slice_target_health_balance", balance);
        Assert.Equal(starts, AddTarget(it => it.health = health).Health);
    }

    /// <summary>10 designed levels and 5 that repeat.</summary>
    [Theory]
    [InlineData("5,3,1", 12, 5)]
    [InlineData("5,3,1", 24, 9)]
    [InlineData("4", 24, 8)]
    public void EachRoundThroughTheRepeatingLevelsIsHarder(string extra, int played, float more)
    {
        _ = new Gunner();
        Remote.Set("v9_shooter_slice_target_extra_health_random_level", extra);
        // With 10 designed levels and 5 repeating ones, level 12 lies in the first round and level
        // 24 in the third. For "5,3,1" that means 5 more health, then 9.
        var core = FreshGame.Get<GameManager>().CoreSaveData;
        (core.IsRandomForShooter, core.LevelNumberForShooter) = (true, played);
        var level = FreshGame.LevelNamed("level");
        var levels = Entity
            .New("levels")
            .Add<LevelManagerForShooter>(it =>
            {
                it.levelList = [.. Enumerable.Repeat(level, 10)];
                it.randomLevelList = [.. Enumerable.Repeat(level, 5)];
            });
        levels.Construct();
        levels.StartInitialization();
        Assert.Equal(9 + more, AddTarget().Health);
    }

    /// <summary>A text that counts bullets may end it before its health does.</summary>
    [Fact]
    public void BreaksOnceAndPaysOnce()
    {
        _ = new Gunner();
        var money = AddMoney();
        int cuts = 0;
        var target = AddTarget(it => it.cut.Add(_ => cuts++));
        // The counter hears of the same hits as the target, so both could end it; cut and reward
        // must still come once.
        var counter = target.Entity.Add<SliceTargetHitCountTextController>(it =>
            it.sliceTargetBase = target
        );
        target.hit.Add(counter.UpdateHitCountText);
        Gunner.Run(.05f);
        // Eight hits of 1 leave 1 of the 9. Of the next two, the first breaks the target and the
        // second meets a broken one, which must not pay again.
        Shoot(target, 1, 1, 1, 1, 1, 1, 1, 1);
        Assert.Equal((0, 1), (cuts, target.Health));
        Shoot(target, 5, 5);
        Assert.Equal((1, 10), (cuts, money.GameScore.Value));
        // Doubled, the reward of 10 becomes 20, and 10 + 20 = 30.
        money.SetDoubleIncome(true);
        Shoot(AddTarget(), 50);
        Assert.Equal(30, money.GameScore.Value);
    }

    [Fact]
    public void WhoDrivesIntoItIsThrownBackOnce()
    {
        var gunner = new Gunner();
        int knocks = 0;
        gunner.Player.OnTakeDamage += () => knocks++;
        foreach (bool onlyOnce in new[] { true, false })
        {
            var target = AddTarget(it =>
            {
                // With `haveOneStun` three contacts give one knock, without it three, hence 1 + 3.
                it.haveOneStun = onlyOnce;
                it.myData = new() { haveStun = true, stunPower = -8 };
            });
            for (int i = 0; i < 3; i++)
            {
                target.playerDetector!.TriggerEnter.Raise(gunner.Player);
                Gunner.Run(.3f);
            }
        }
        Assert.Equal(1 + 3, knocks);
    }

    [Fact]
    public void AnObstacleOnlyShakes()
    {
        _ = new Gunner();
        int hits = 0;
        var target = AddTarget(it =>
        {
            it.haveObstacle = true;
            it.hitObstacle.Add(() => hits++);
        });
        // Either hit would be enough to break a plain target, yet health stays at 9 while both are
        // reported.
        Shoot(target, 100, 100);
        Assert.Equal((2, 9), (hits, target.Health));
    }

    /// <summary>Half of 9 + 1 is where the part breaks off.</summary>
    [Fact]
    public void APartBreaksOffAtItsShareOfHealth()
    {
        _ = new Gunner();
        Body? piece = null;
        var target = AddTarget(it =>
        {
            it.health = 3;
            var part = Entity.New("part", it.bulletDetector!.Entity);
            piece = part.Add<Body>(body => body.Held = true);
            part.Add<SliceTargetLauncher>(launcher => launcher.rigidbodyList = [piece]);
            part.Add<SliceTargetPart>(it => it.targetHealthPercent = 50);
        });
        // 10 - 4.9 = 5.1 is still above the half, so the piece is held; the next .1 brings health
        // down to 5 and frees it.
        Shoot(target, 4.9f);
        Assert.True(piece!.Held);
        Shoot(target, .1f);
        Assert.False(piece.Held);
    }
}
