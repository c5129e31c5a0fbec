/*
 * Tests a plunger that lights a fuse, and the bomb at its end whose blast hurts targets less the
 * further it has spread. Lay builds both in a fresh Orchard, and GrowAt puts targets of health 20
 * beside the bomb. Touching the plunger starts the fuse, which leads to the blast; touching the
 * bomb first breaks it and takes that path away.
 */
using Ashbrand.Game.Targets;
using static Ashbrand.Game.Tests.Targets.Orchard;

namespace Ashbrand.Game.Tests.Targets;

public class TntTests
{
    /// <summary>
    /// A plunger, a fuse of 1 and 3 metres that burns for 2 seconds, and 20 metres on a bomb with a damage
    /// of 10 within 5 metres.
    /// </summary>
    static (TNTController Plunger, TNTBomb Bomb) Lay(float seconds = 2)
    {
        _ = new Orchard();
        var place = Put("bomb");
        place.SetZ(20);
        var bomb = place.Add<TNTBomb>(it =>
        {
            // The box is what a blade meets, while the ball is a sensor for the blast.
            it.boxCollider = place.Get<Collider>();
            it.sphereCollider = place.Add<Collider>(ball =>
                (ball.Shape, ball.IsSensor) = (new Ball(), true)
            );
            it.throwPieceList = [Entity.New("stick", place).Add<Body>(body => body.Held = true)];
        });
        // Sits on the bomb's entity, so that what the growing ball reaches is cut with the bomb's
        // current damage.
        place.Add<Slicer>(it => (it.isTNT, it.tntBomb) = (true, bomb));
        var box = Put("plunger");
        var fuse = box.Add<Line>(line => line.Points = [Vector3.Zero, Vector3.UnitZ, new(0, 0, 4)]);
        var plunger = box.Add<TNTController>(it =>
        {
            it.tntBombContainer = new()
            {
                damage = 10,
                blastRadius = 5,
                blastExpandDuration = 1,
                bomb = bomb,
            };
            it.fuseDuration = seconds;
            it.activeFuseLine = fuse;
        });
        Play(2 * FrameSeconds);
        return (plunger, bomb);
    }

    static SliceTargetDefault GrowAt(float x)
    {
        var target = Grow();
        target.Entity.Position = new Vector3(x, 0, 20);
        return target;
    }

    [Fact]
    public void TheFuseBurnsPointByPointAndTheBlastFades()
    {
        var (plunger, bomb) = Lay();
        // Half a metre of each lies nearer: reached at 1.5 and 3.5 of the 4.5 metres that the blast grows.
        var (near, far) = (GrowAt(2.5f), GrowAt(4.5f));
        Touch(plunger, it => it.isPlayer = true);
        Assert.True(bomb.IsArmed);
        Assert.Equal(3, plunger.activeFuseLine!.Points.Count);
        // The fuse of 4 metres burns 2 in one second. The flame is then at Z 2, past the point at
        // 1, so two points are left.
        Play(1);
        Assert.Equal(2, plunger.activeFuseLine.Points.Count);
        Assert.InRange(plunger.activeFuseLine.Points[0].Z, 1.9f, 2.3f);
        Assert.Equal(20, near.CurrentHealth);
        // Covers the second half of the fuse and the full second of the blast, with a little to
        // spare.
        Play(2.1f);
        // Of 4.5 metres of growth 3 are still to come when the near target is reached, so it takes
        // 10 * 3 / 4.5, about 6.7. The far one has 1 left and takes about 2.2.
        Assert.Equal(20 - 10 * 3 / 4.5f, near.CurrentHealth, .3f);
        Assert.Equal(20 - 10 * 1 / 4.5f, far.CurrentHealth, .3f);
    }

    [Fact]
    public void AnUnlitBombOnlyBreaks()
    {
        var (plunger, bomb) = Lay();
        var near = GrowAt(1);
        // Cutting the bomb frees the stick and turns off the box, after which the plunger can no
        // longer arm it.
        Touch(bomb, it => it.isPlayer = true);
        Assert.False(bomb.throwPieceList[0].Held);
        Assert.False(bomb.boxCollider!.On);
        Touch(plunger, it => it.isHelper = true);
        Play(3);
        Assert.Equal((20, false), (near.CurrentHealth, bomb.IsArmed));
    }

    [Fact]
    public void AFuseThatTakesNoTimeExplodesAtOnceAndInFull()
    {
        var (plunger, bomb) = Lay(seconds: 0);
        Touch(plunger, it => it.isPlayer = true);
        // Checked without a frame in between: the blast has already begun, with its damage not yet
        // faded.
        Assert.InRange(bomb.CurrentDamage, 9, 10);
        Play(3);
        Assert.False(bomb.IsAlive());
    }
}
