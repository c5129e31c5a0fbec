/*
 * Tests two add-ons that throw things out of a target as it is hit: pickups that fly to a landing
 * point, and loose bodies that break away. Blows makes the target with health 20, so the first
 * touch by the player halves it and the second one kills it. Each test creates an Orchard before
 * it puts anything down, then touches the target twice and counts what has come out after each
 * touch.
 */
using Ashbrand.Game.Targets;
using static Ashbrand.Game.Tests.Targets.Orchard;

namespace Ashbrand.Game.Tests.Targets;

/// <summary>Targets that throw things out. Each blow takes half of their health.</summary>
public class ThrowTests
{
    /// <summary>
    /// Half of 3 is 1.5, so the first blow gives one pickup and the second brings the rest.
    /// </summary>
    [Theory]
    [InlineData(5, 3, 1, 3)]
    // One is always left.
    [InlineData(5, 5, 2, 4)]
    public void PickupsLandAndCanThenBeTaken(int points, int count, int first, int all)
    {
        _ = new Orchard();
        var blows = Blows(Put("target"));
        var pickups = new List<CollectableBase>();
        var landing = Entity.New("landing");
        landing.SetZ(8);
        blows.Entity.Add<SliceTargetThrowCollectable>(it =>
        {
            (it.collectableCount, it.throwPointList) = (count, [landing]);
            for (int i = 0; i < points; i++)
            {
                var place = Put("pickup");
                pickups.Add(
                    place.Add<CollectableBase>(pickup => pickup.myCollider = place.Get<Collider>())
                );
                // Each pickup is paired with an object below the target, so that one goes with the
                // target while the pickup has an entity of its own.
                it.collectablePointList.Add(
                    new() { collectable = pickups[i], fakeObj = Entity.New("seen", blows.Entity) }
                );
            }
        });
        int Shown() => pickups.Count(it => it.Entity.Shown);
        Touch(blows, it => it.isPlayer = true);
        // The collider is off during the flight, so that a pickup can't be collected before it
        // lands.
        Assert.Equal((first, false), (Shown(), pickups[0].MyCollider!.On));
        // Enough for the flight to end at the landing point, at Z 8, where the collider comes on.
        Play(.7f);
        Assert.Equal((true, 8), (pickups[0].MyCollider!.On, pickups[0].Entity.Position.Z));
        Touch(blows, it => it.isPlayer = true);
        Assert.Equal(all, Shown());
    }

    /// <summary>
    /// By health, half of five things is 2.5, so two come loose at first; with throwJustKilled
    /// nothing moves until the killing blow frees all five.
    /// </summary>
    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 0)]
    public void LooseThingsFlyWithTheBlowsOrAllInTheEnd(bool justKilled, int first)
    {
        _ = new Orchard();
        var target = Put("target");
        var (whole, open) = (Entity.New("whole", target), Entity.New("open", target));
        var things = Enumerable
            .Range(0, 5)
            .Select(_ => Entity.New("thing", target).Add<Body>(it => it.Held = true))
            .ToList();
        // Beside the target, so that it outlives it.
        var thrower = Entity
            .New("thrower")
            .Add<SliceTargetThrowSpecificObjects>(it =>
            {
                (it.unifiedObjList, it.ceilObjList, it.throwList) = ([whole], [open], [.. things]);
                (it.throwJustKilled, it.sliceTarget) = (justKilled, Blows(target));
            });
        // Loose means alive, no longer held and without a parent, so a thing that still hangs on
        // the target doesn't count.
        int Loose() => things.Count(it => it.IsAlive() && !it.Held && it.Entity.Parent == null);
        Assert.Equal((true, false), (whole.Shown, open.Shown));
        Touch(thrower.sliceTarget!, it => it.isPlayer = true);
        // The whole model gives way to the open one with the first throw, so it still shows only
        // where the throw waits for the kill.
        Assert.Equal((first, justKilled), (Loose(), whole.Shown));
        Touch(thrower.sliceTarget!, it => it.isPlayer = true);
        Assert.Equal(5, Loose());
        // The things are removed about five seconds after they were thrown.
        Play(5.1f);
        Assert.Equal(0, Loose());
    }

    static SliceTargetDefault Blows(Entity target)
    {
        var blows = target.Add<SliceTargetDefault>(it => (it.health, it.strength) = (20, 0));
        Play(2 * FrameSeconds);
        return blows;
    }
}
