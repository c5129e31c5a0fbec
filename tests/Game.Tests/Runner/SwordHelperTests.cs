/*
 * Tests the helper cannons: when they fire, how their bullets return to the pool, which target
 * they aim at and how far the turret turns. Helper builds a game with a given helper level,
 * registers the templates, constructs the manager and plays one frame. The first touch then starts
 * the firing. The tests of aiming and turning need no manager and call their classes directly.
 */
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Tests.Runner;

public class SwordHelperTests
{
    /// <summary>It fires a volley each second.</summary>
    static SwordHelperManager Helper(int level, bool hasCannons = true)
    {
        Loop.Reset();
        // The level has to be in the save before Construct, which comes at the end of the set-up.
        Road.AddGame().UpgradeSaveData.SwordHelperLevel = level;
        Catalog.Template("Bullet", () => Entity.New("bullet").Add<SwordBullet>().Entity);
        Catalog.Template("Cannon", BuildCannon);
        var cannon = Catalog.Load<Entity>("Cannon")!.Get<SwordHelperController>();
        var bullet = Catalog.Load<Entity>("Bullet")!.Get<SwordBullet>();
        var manager = Entity
            .New("helpers")
            .Add<SwordHelperManager>(it =>
            {
                it.helperList = hasCannons ? [new SwordHelperData { bp = cannon }] : [];
                it.bulletList = [new SwordHelperBulletData { bp = bullet }];
            });
        manager.Construct();
        Loop.Frame(FrameSeconds);
        return manager;
    }

    /// <summary>
    /// Has a muzzle and a bullet creator but no target finder or wheels, so the firing tests show
    /// that a cannon works without them.
    /// </summary>
    static Entity BuildCannon()
    {
        var root = Entity.New("cannon");
        var muzzle = Entity.New("muzzle", root);
        var creator = root.Add<SwordBulletCreator>(it => it.muzzle = muzzle);
        root.Add<SwordHelperController>(it => it.swordBulletCreator = creator);
        return root;
    }

    /// <summary>
    /// Bullets that rest in the pool aren't counted, which is why this falls back to 0 when a shot
    /// ends.
    /// </summary>
    static int Flying => Scenes.All<SwordBullet>().Count;

    [Fact]
    public void FiresOneShotAndThenVolleys()
    {
        Helper(level: 3);
        Road.Say(new OnFirstTouchREvent());
        Play(.15f);
        Assert.Equal(1, Flying);
        // The first one ends 10 units away, and so does each after it.
        Play(.8f);
        // By .95 seconds the single shot is gone. The volley begins at about 1 second with one
        // bullet each tenth: 1 at 1.05, 3 at 1.25 and 5 at 1.45.
        Assert.Equal(0, Flying);
        Play(.1f);
        Assert.Equal(1, Flying);
        Play(.2f);
        Assert.Equal(3, Flying);
        Play(.2f);
        Assert.Equal(5, Flying);

        // Entering the sharpener clears the bullets within a frame and keeps the cannon silent,
        // here for two seconds, until the exit message.
        Road.Say(new OnSharpenerTriggerEnterREvent());
        Loop.Frame(FrameSeconds);
        Assert.Equal(0, Flying);
        Play(2);
        Assert.Equal(0, Flying);
        Road.Say(new OnSharpenerTriggerExitREvent());
        Play(1);
        Assert.True(Flying > 0);
    }

    [Fact]
    public void ABulletComesBackOnceHoweverMuchItTouches()
    {
        var pool = Helper(level: -1).CurrentBulletPool!;
        var bullet = pool.Pull();
        // Counted after the pull, so a single return gives idle + 1.
        int idle = pool.PooledCount;
        int hits = 0;
        bullet.OnTrigger += (_, _) => hits++;
        bullet.Trigger(true);
        bullet.Trigger(true);
        bullet.ReturnToPool();
        Assert.Equal((idle + 1, 1), (pool.PooledCount, hits));
        // A bullet that had been put back twice would be handed out twice, and these two pulls
        // would give the same one.
        Assert.NotSame(pool.Pull(), pool.Pull());
    }

    [Fact]
    public void DoesWithoutACannonAndWithoutBullets()
    {
        var manager = Helper(level: 2, hasCannons: false);
        // With an empty helper list both calls must pass without an exception or a logged error.
        manager.UpgradeHelper();
        manager.TryFirstHelper();
        Assert.False(manager.TryGetShowroomObjForHelper(out _));
        Road.Say(new OnFirstTouchREvent());
        Play(2);
        Assert.Equal(0, Flying);
        Assert.Empty(Log.Errors);
    }

    [Theory]
    // The nearer one takes the place of the first, which is lost.
    [InlineData(new[] { 0f, 4, 1, 3 }, 1, 3)]
    // Of two that are kept, the one more nearly ahead.
    [InlineData(new[] { 3f, 3, 1, 5 }, 1, 5)]
    // What lies behind doesn't count.
    [InlineData(new[] { 0f, -2 }, 0, 1)]
    public void AimsAtWhatIsMostNearlyAhead(float[] places, float x, float z)
    {
        Loop.Reset();
        var finder = Entity.New("finder").Add<SwordHelperTargetFinder>();
        // The numbers are pairs of x and z, and the targets enter in that order.
        for (int i = 0; i < places.Length; i += 2)
        {
            var target = Entity.New("target").Add<SwordHelperTarget>();
            target.Entity.Position = new Vector3(places[i], 0, places[i + 1]);
            finder.TargetEnter(target);
        }
        Assert.Equal(new Vector3(x, 0, z), finder.GetObjectPosition(out bool haveTarget));
        // Without a target the finder gives a point one unit ahead, so z is 1. The targets
        // expected here lie at 3 and 5, so z > 1 tells the cases apart.
        Assert.Equal(z > 1, haveTarget);

        // A hidden target no longer counts, even though it never left the finder.
        foreach (var target in Scenes.All<SwordHelperTarget>())
            target.Entity.Shown = false;
        finder.GetObjectPosition(out haveTarget);
        Assert.False(haveTarget);
    }

    /// <summary>
    /// The arc of -15 to 15 runs from 345 over 0 to 15. An angle of 90 is 75 from 15 and 105 from
    /// 345, so it ends at 15. At 180 both ends are 165 away, and the tie goes to 345.
    /// </summary>
    [Theory]
    [InlineData(10, 10)]
    [InlineData(350, 350)]
    [InlineData(90, 15)]
    [InlineData(270, 345)]
    [InlineData(180, 345)]
    public void TheTurretTurnsToTheNearerEndOfItsArc(float angle, float expected) =>
        Assert.Equal(expected, SwordHelperLocomation.ClampAngle(angle, -15, 15), .001f);
}
