/*
 * Proves that a running game allocates no managed memory from frame to frame. The test joins a Rig
 * to a moving target, a steering input and a cannon with its bullet pool, starts the run with the
 * first touch and plays four seconds. Only then does it measure 300 frames, so what is made once
 * at the start isn't counted.
 */
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Tests.Runner;

public class SteadyRunTests
{
    /// <summary>A player who runs with a leaning sword, and a cannon that aims and fires.</summary>
    [Fact]
    public void LeavesNoGarbage()
    {
        var rig = new Rig(partLevel: 3);
        var target = Entity.New("main target").Add<InfiniteMainTarget>(it => it.autoMove = true);
        // The player is a child of the moving target and so is carried along the road.
        rig.Player.Entity.SetParent(target.Entity);
        var steering = Entity
            .New("steering")
            .Add<HorizontalSwerveInputController>(it => it.xBound = 2);
        rig.Player.Entity.Add<PlayerSharpenerSwordController>(it =>
                (it.inputController, it.target) = (steering, rig.Hand.swordSpawnRoot)
            )
            .ActivateSharpenerMovement();
        AddCannon();
        Road.Say(new OnFirstTouchREvent());
        Play(4);

        float way = target.Entity.Position.Z;
        // Just the frames run inside the measured action, because assertions and scene queries
        // allocate memory themselves.
        long garbage = Garbage.Of(() =>
        {
            for (int i = 0; i < 300; i++)
                Loop.Frame(FrameSeconds);
        });
        // Bullets in the air and more than 10 units of road show that the game was really running;
        // a standing scene would also leave no garbage.
        Assert.NotEmpty(Scenes.All<SwordBullet>());
        Assert.True(target.Entity.Position.Z > way + 10);
        Assert.Equal(0, garbage);
        Assert.Empty(Log.Errors);
    }

    static void AddCannon()
    {
        Catalog.Template("Bullet", () => Entity.New("bullet").Add<SwordBullet>().Entity);
        var bullet = Catalog.Load<Entity>("Bullet")!.Get<SwordBullet>();
        Entity.New("pool").Add<PoolParent>();
        Entity
            .New("helpers")
            .Add<SwordHelperManager>(it => it.bulletList = [new() { bp = bullet }])
            .Construct();
        Play(.1f);
        var root = Entity.New("cannon");
        var turret = Entity.New("turret", root);
        var creator = root.Add<SwordBulletCreator>(it => it.muzzle = turret);
        var wheels = root.Add<SwordHelperLocomation>(it =>
            (it.followSpeed, it.rotateRoot) = (30, turret)
        );
        var finder = root.Add<SwordHelperTargetFinder>();
        var ahead = Entity.New("target").Add<SwordHelperTarget>();
        // A little off the axis, so that aiming has an angle to work out.
        ahead.Entity.Position = new Vector3(1, 0, 500);
        // Handed over directly, so the cannon has a target without any collider touching it.
        finder.TargetEnter(ahead);
        root.Add<SwordHelperController>(it =>
            {
                (it.haveFocus, it.duration) = (true, .3f);
                (it.swordBulletCreator, it.swordHelperLocomation) = (creator, wheels);
                it.swordTargetFinder = finder;
            })
            .Initialize();
    }
}
