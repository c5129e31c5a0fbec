/*
 * Tests what stands on the road of the gun run: holes, ramps, slow stretches, obstacles, pickups
 * and walls. Holes are real colliders that the player rolls over during simulated frames. The
 * other things are made by Add, which gives them both detectors, and are triggered by raising the
 * detector's event, so neither place nor speed matters for the touch. Each test builds its Gunner
 * first, since that resets the world and would remove anything made earlier.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Game.Tests.Shooter;

public class RoadTests
{
    static T Add<T>(Action<T> set)
        where T : BaseInteractable, new()
    {
        var entity = Entity.New(typeof(T).Name);
        return entity.Add<T>(it =>
        {
            // The detectors are set before the caller's own settings, so that set can still
            // replace them.
            it.playerDetector = entity.Add<PlayerDetector>();
            it.bulletDetector = entity.Add<BulletDetector>();
            set(it);
        });
    }

    /// <summary>
    /// Raises the event that a touch would raise, without moving the player there.
    /// </summary>
    static void DriveInto(BaseInteractable thing, Gunner gunner) =>
        thing.playerDetector!.TriggerEnter.Raise(gunner.Player);

    // ---- holes ----

    /// <summary>Five metres long, from 10 metres on.</summary>
    static EmptyRoad AddHole()
    {
        var root = Entity.New("hole");
        root.Position = new Vector3(0, 0, 10);
        // The Gunner has to exist by now, for it gives this layer its name.
        root.Layer = Layers.Of("Road");
        var below = Entity.New("below", root);
        // The box that catches who falls. Its top lies 1 below the road, and it reaches from 8 to
        // 20 metres, further than the hole at both ends, so that someone still moving ahead or
        // back while falling meets it.
        below.LocalPosition = new Vector3(0, -2.5f, 4);
        below.Add<Collider>(it =>
            (it.Shape, it.IsSensor) = (new Box { Size = new Vector3(6, 3, 12) }, true)
        );
        return root.Add<EmptyRoad>(it =>
        {
            it.myCollider = root.Add<Collider>(edge =>
            {
                edge.Shape = new Box { Size = new Vector3(6, .2f, 5) };
                // The centre lies half a length ahead, so the edge begins at the root and covers
                // 10 to 15 metres.
                edge.Centre = new Vector3(0, 0, 2.5f);
                edge.IsSensor = true;
            });
            it.playerDetector = below.Add<PlayerDetector>();
            // Passing is noticed by distance and not by touch, so it also works for a ball that
            // rolls by at the side.
            it.levelEndPlayerDetector = Entity
                .New("passed", root)
                .Add<LevelEndPlayerDetector>(far =>
                    (far.checkFarAwayInteraction, far.distanceToEnableFarAwayInteraction) = (
                        true,
                        7
                    )
                );
        });
    }

    [Fact]
    public void WhoRollsIntoAHoleLosesTheLevelOnce()
    {
        var gunner = new Gunner();
        int losses = 0;
        FreshGame.LevelNamed("level").Copy(null, Vector3.Zero);
        // Counted rather than noted, because he stays in the box for many frames and the level may
        // be lost only once.
        FreshGame.Get<GameManager>().OnLevelFailStarted.Add(() => losses++);
        var hole = AddHole();
        gunner.State.ChangeGameState(GameState.InGame);
        Gunner.Run(3);
        Assert.Equal((1, GameState.Finished), (losses, gunner.State.CurrentState));
        // The hole stays open here, as he never got past it.
        Assert.True(gunner.Player.IsFall && hole.myCollider!.On);
    }

    /// <summary>Thrown back over it he must not fall.</summary>
    [Fact]
    public void AHoleThatWasPassedIsClosed()
    {
        var gunner = new Gunner();
        var hole = AddHole();
        // The hole is 6 wide and reaches 3 to each side, so a ball at 5 rolls by without falling.
        gunner.Player.model!.LocalPosition = new Vector3(5, 0, 0);
        gunner.State.ChangeGameState(GameState.InGame);
        Gunner.Run(2.2f);
        // Not yet far enough away: the hole closes only once the distance is reached, within the
        // next .4 seconds.
        Assert.True(hole.myCollider!.On);
        Gunner.Run(.4f);
        Assert.False(hole.myCollider.On);
        // Back in the middle, where only the closed hole keeps him from falling when he is thrown
        // back.
        gunner.Player.model.LocalPosition = Vector3.Zero;
        gunner.Player.TakeDamage(0, -15, goBack: true);
        Gunner.Run(.5f);
        Assert.False(gunner.Player.IsFall);
    }

    // ---- what changes the way of the unit ----

    [Fact]
    public void ARampLiftsOntoItsLandingOnce()
    {
        var gunner = new Gunner();
        var landing = Entity.New("landing");
        landing.Position = new Vector3(0, 2, 20);
        var ramp = Add<RampInteractable>(it => it.targetTransform = landing);
        gunner.State.ChangeGameState(GameState.InGame);
        DriveInto(ramp, gunner);
        Gunner.Run(1);
        // Half way through he is above 4, twice the height of the landing, so he flies in an arc
        // and does not slide up.
        Assert.True(gunner.Player.Entity.Position.Y > 4);
        Gunner.Run(1);
        Assert.Equal(2, gunner.Player.Entity.Position.Y, .01f);
        // A ramp works once. Another jump would have him well above 2 half a second later.
        DriveInto(ramp, gunner);
        Gunner.Run(.5f);
        Assert.Equal(2, gunner.Player.Entity.Position.Y, .01f);
    }

    [Fact]
    public void ASlowStretchEndsWhereItEnds()
    {
        var gunner = new Gunner();
        var mud = Add<SpeedManipulateAreaInteractable>(it => it.manipulatedSpeed = 3);
        gunner.State.ChangeGameState(GameState.InGame);
        Gunner.Run(.1f);
        // Read after some frames, so that it is the rolling speed and not that of a start from
        // rest.
        float before = gunner.Player.CurrentSpeed;
        DriveInto(mud, gunner);
        Gunner.Run(.1f);
        Assert.Equal(3, gunner.Player.CurrentSpeed);
        // Leaving has to give back the speed from before, not merely end the slow one.
        mud.playerDetector!.TriggerExit.Raise(gunner.Player);
        Gunner.Run(.1f);
        Assert.Equal(before, gunner.Player.CurrentSpeed);
    }

    [Fact]
    public void WithTheEndOfTheRunEverythingGoesInert()
    {
        var gunner = new Gunner();
        int knocks = 0;
        gunner.Player.OnTakeDamage += () => knocks++;
        var post = Add<DefaultObstacle>(_ => { });
        DriveInto(post, gunner);
        gunner.State.ChangeGameState(GameState.Finished);
        // The obstacle learns of the new state while frames pass; the touch after that must not
        // count.
        Gunner.Run(.3f);
        DriveInto(post, gunner);
        Assert.Equal(1, knocks);
    }

    // ---- pickups and walls ----

    /// <summary>Below nothing it does no good; parts of a point are not paid.</summary>
    [Theory]
    [InlineData(-5, 3, 1, "1", 0)]
    [InlineData(-5, 3, 2, "1", 1)]
    [InlineData(20, 1.5f, 1, "21", 21)]
    public void BulletsChangeWhatAPickupPays(
        float count,
        float damage,
        int bullets,
        string shown,
        int paid
    )
    {
        // One hit of 3 leaves -5 at -2, which pays nothing; a second makes it 1. With 20 and 1.5
        // the sum is 21.5, shown and paid as 21.
        var gunner = new Gunner();
        var money = Entity.New("money").Add<ScoreManager>();
        money.Construct();
        var text = Entity.New("text").Add<WorldText>();
        var (good, bad) = (Entity.New("good"), Entity.New("bad"));
        var bag = Add<DefaultCollectable>(it =>
        {
            (it.count, it.interactBullet, it.countTextList) = (count, true, [text]);
            (it.positiveObject, it.negativeObject) = (good, bad);
        });
        for (int i = 0; i < bullets; i++)
            bag.bulletDetector!.TriggerEnter.Raise(damage);
        Assert.Equal((paid > 0, paid == 0), (good.Shown, bad.Shown));
        // The text is compared only where something is paid, so the expected text of the first row
        // plays no part.
        if (paid > 0)
            Assert.Equal(shown, text.Text);
        DriveInto(bag, gunner);
        // The second touch must not pay again.
        DriveInto(bag, gunner);
        Assert.Equal(paid, money.GameScore.Value);
    }

    [Fact]
    public void AWallFallsApartWhenItsNumberIsGone()
    {
        _ = new Gunner();
        var brick = Entity.New("brick").Add<Body>(body => body.Held = true);
        // The pieces start hidden and held, so that the end of the test can tell they were shown
        // and let go.
        brick.Entity.Shown = false;
        var shut = Entity.New("shut").Add<Collider>();
        var wall = Add<WallObstacle>(it =>
        {
            it.countText = Entity.New("text").Add<WorldText>();
            (it.pieceList, it.colliderList) = ([brick], [shut]);
        });
        wall.bulletDetector!.TriggerEnter.Raise(3.5f);
        Assert.Equal(("6", true), (wall.countText!.Text, shut.On));
        // More than is left, yet the number stops at 0 and does not go below.
        wall.bulletDetector.TriggerEnter.Raise(7);
        Assert.Equal(("0", false), (wall.countText.Text, shut.On));
        // The collider is shut off and the pieces are released in the same hit, without a frame in
        // between.
        Assert.True(brick.Entity.Shown && !brick.Held);
    }
}
