/*
 * Tests a boss who throws balls at a player in range, and the balls themselves as they roll, stop,
 * get cut or wait on fixed places. Duel builds the whole scene in its constructor, with the player
 * out of range so that nothing is thrown until a test wants it. A test then either moves the
 * player into range and lets the boss keep his own rhythm, or calls Shoot for a single ball.
 * Bullets looks up the balls afresh on each read, and Run is moved by hand to let one fall behind.
 */
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;
using static Ashbrand.Game.Tests.Targets.Orchard;

namespace Ashbrand.Game.Tests.Targets;

public class ThrowerBossTests
{
    /// <summary>A boss at 20 metres who throws once a second while the player is within 4 metres of 0.</summary>
    sealed class Duel
    {
        public Player Player { get; }
        public ThrowerBossBulletCreator Creator { get; }
        public ThrowerBossController Boss { get; }
        public Entity Run { get; }

        /// <summary>
        /// The callback runs while the creator is being set up, so a test can change its fields
        /// before the boss gets hold of it.
        /// </summary>
        public Duel(Action<ThrowerBossBulletCreator>? set = null)
        {
            Player = new Orchard().Player;
            Player.Entity.Add<Body>(it => it.Held = true);
            Player.Entity.Add<Collider>();
            Player.InstanceID = Player.Entity.Id;
            VelmorObjectHelper.AddObj(Player);
            // Far outside the range, which reaches from -4 to 4, so the boss starts idle.
            Player.Entity.SetZ(-20);
            Run = Entity.New("run");
            // Switched off, so that the run stays where a test puts it.
            Singleton.AddEngineObject<InfiniteMainTarget>(
                Run.Add<InfiniteMainTarget>(it => it.On = false)
            );
            var ball = Put("ball");
            // The model for the throws stays hidden, and Bullets is empty until the first real
            // throw.
            ball.Shown = false;
            // Health 15 outlasts one blow but not two, which the tests of cutting rely on.
            var target = ball.Add<SliceTargetDefault>(it => (it.health, it.strength) = (15, 0));
            var bullet = ball.Add<ThrowerBossBullet>(it =>
                (it.sliceTargetBase, it.moveDuration, it.smoothTime) = (target, .5f, .1f)
            );
            var place = Entity.New("boss");
            place.Position = new Vector3(0, 2, 20);
            Creator = place.Add<ThrowerBossBulletCreator>(it =>
            {
                (it.bossBullet, it.muzzlePoint) = (bullet, place);
                set?.Invoke(it);
            });
            var range = Put("range");
            // A side of 8 metres leaves 4 on each side of the middle.
            range.Get<Collider>()!.Shape = new Box { Size = new Vector3(8) };
            Boss = place.Add<ThrowerBossController>(it =>
            {
                (it.creator, it.animController) = (
                    Creator,
                    place.Add<ThrowerBossAnimationController>()
                );
                it.playerInsideCheckerChecker = range.Add<ThrowerBossPlayerInsideChecker>();
            });
            Play(.1f);
        }

        public void PlayerGoesTo(float z) => Player.Entity.SetZ(z);

        /// <summary>
        /// Searches the whole scene from its roots, so a ball that was destroyed drops out of the
        /// next read. The list is a copy, and one kept by a test doesn't change.
        /// </summary>
        public List<ThrowerBossBullet> Bullets =>
            [.. Engine.Scenes.Roots.SelectMany(it => it.AllBelow<ThrowerBossBullet>())];
    }

    [Fact]
    public void HeThrowsOnlyWhileThePlayerIsInRange()
    {
        var duel = new Duel();
        Play(2);
        Assert.Empty(duel.Bullets);
        duel.PlayerGoesTo(0);
        // The first ball comes at once when the player steps in; the second follows a second
        // later.
        Play(.1f);
        Assert.Single(duel.Bullets);
        Play(1);
        Assert.Equal(2, duel.Bullets.Count);
        duel.PlayerGoesTo(-20);
        // Time for two more throws, which must not come now that the player has left. The two
        // balls already thrown are still there.
        Play(2);
        Assert.Equal(2, duel.Bullets.Count);
    }

    /// <summary>5 metres a second, after a tenth of a second in his hand.</summary>
    [Fact]
    public void ABallRollsFromSideToSideAndEndsBehindTheRun()
    {
        var duel = new Duel();
        // Called directly with the player out of range, so no second ball follows and Single
        // holds.
        duel.Boss.Shoot();
        var ball = duel.Bullets.Single();
        bool isDead = false;
        ball.OnKill.Add(_ => isDead = true);
        var (left, right) = (0f, 0f);
        // Three seconds in steps of a tenth, to catch how far the ball swings to each side on its
        // way.
        for (int i = 0; i < 30; i++)
        {
            Play(.1f);
            left = MathF.Min(left, ball.Entity.Position.X);
            right = MathF.Max(right, ball.Entity.Position.X);
        }
        // Of the three seconds one tenth passes in his hand, so 2.9 seconds at 5 metres bring the
        // ball from 20 to 5.5.
        Assert.Equal(20 - 5 * 2.9f, ball.Entity.Position.Z, .3f);
        Assert.InRange(ball.Entity.Position.Y, .5f, .7f);
        Assert.InRange(left, -1.3f, -.6f);
        Assert.InRange(right, .6f, 1.3f);
        // Puts the run well ahead of the ball, at about 5. The ball then reports its death at once
        // but is removed only some six seconds later.
        duel.Run.SetZ(11);
        Play(.1f);
        Assert.True(isDead && ball.IsAlive());
        Play(6.2f);
        Assert.False(ball.IsAlive());
    }

    [Fact]
    public void ABlowStopsABallAndTheNextOneCutsIt()
    {
        var duel = new Duel();
        duel.Boss.Shoot();
        Play(1);
        var ball = duel.Bullets.Single();
        Touch(ball, it => it.isPlayer = true);
        // Taken after the first blow, to show that a whole second no longer moves the ball.
        var place = ball.Entity.Position;
        Play(1);
        Assert.Equal(place, ball.Entity.Position);
        Touch(ball, it => it.isPlayer = true);
        Assert.False(ball.IsAlive());
    }

    /// <summary>Three balls on five places; the next one comes a second after one of them is cut.</summary>
    [Fact]
    public void BallsWaitOnTheirPlacesUntilTheyAreCut()
    {
        var places = new List<Entity>();
        // The places are made inside the callback because the engine has to be set up by Duel
        // first; the list outside keeps them for the comparison below.
        var duel = new Duel(it =>
        {
            places.AddRange(Enumerable.Range(0, 5).Select(i => Entity.New($"{i}")));
            for (int i = 0; i < 5; i++)
                places[i].Position = new Vector3(0, 0, 10 + i);
            (it.enableStaticPoint, it.throwPointList) = (true, [.. places]);
        });
        duel.PlayerGoesTo(0);
        // At one throw a second this would be enough for more than three balls, so the limit
        // shows.
        Play(6);
        var balls = duel.Bullets;
        // Each place has its own Z, so three different values mean that no two balls share a
        // place.
        Assert.Equal(3, balls.Select(it => it.Entity.Position.Z).Distinct().Count());
        Assert.All(
            balls,
            it => Assert.Contains(places, place => place.Position == it.Entity.Position)
        );
        Touch(balls[0], it => it.isPlayer = true);
        Touch(balls[0], it => it.isPlayer = true);
        // Still short of the second that the boss waits; the next .3 seconds go past it.
        Play(.8f);
        Assert.Equal(2, duel.Bullets.Count);
        Play(.3f);
        Assert.Equal(3, duel.Bullets.Count);
    }
}
