/*
 * Checks the speed of the runner on the road by sending it the messages that other parts of the
 * game would send and measuring the way it covers. Start gives a runner at speed 6 that has had
 * its first touch; WayIn plays some time and returns the distance, so for one second the result
 * reads as metres per second. The tolerances leave room for speeding up and braking.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Tests.Runner;

public class InfiniteMainTargetTests
{
    static InfiniteMainTarget Start()
    {
        Loop.Reset();
        var target = Entity
            .New("main target")
            .Add<InfiniteMainTarget>(it =>
            {
                it.autoMove = true;
                it.speed = 6;
            });
        Play(.1f);
        // Even with autoMove on, it stands still until the first touch.
        Assert.Equal(0, target.Entity.Position.Z);
        Road.Say(new OnFirstTouchREvent());
        // It gains its speed within a tenth of a second.
        Play(.1f);
        // At full speed it would be 0.6 by now; the difference is the run-up.
        Assert.Equal(.35f, target.Entity.Position.Z, .001f);
        return target;
    }

    static float WayIn(float seconds, InfiniteMainTarget target)
    {
        float before = target.Entity.Position.Z;
        Play(seconds);
        return target.Entity.Position.Z - before;
    }

    [Fact]
    public void RunsByThePaceOfTheRoad()
    {
        var target = Start();
        Assert.Equal(6, WayIn(1, target), .01f);

        Road.Say(new OnPatternCutTriggerEnterREvent());
        Road.Say(new OnPatternCutPlayerTriggerEnterREvent());
        Assert.Equal(2, WayIn(1, target), .01f);

        // The second blow comes before the first has passed: slow for 0.3 s, then as before.
        Road.Say(new OnSliceTargetObstacleHitREvent());
        Assert.Equal(.05f, WayIn(.1f, target), .001f);
        Road.Say(new OnSliceTargetObstacleHitREvent());
        Assert.Equal(.1f, WayIn(.2f, target), .04f);
        // It returns to 2, the pace of the cut, and neither to the slow pace at which the second
        // blow found it nor to the road's 6.
        Assert.Equal(2, WayIn(1, target), .01f);

        Road.Say(new OnPatternCutTriggerExitREvent());
        Assert.Equal(6, WayIn(1, target), .01f);
        Road.Say(new PlayerStoppedREvent());
        Assert.Equal(0, WayIn(1, target), .02f);
    }

    [Fact]
    public void GoesOnThroughAStunAndKeepsThePaceOfARotation()
    {
        var target = Start();
        Road.Say(new OnVerticalRotationTriggerEnterREvent());
        Road.Say(new OnVerticalRotationPlayerTriggerEnterREvent());
        Road.Say(new PlayerStunnedREvent(-50, 1));
        // The stun costs about a metre in its second, but the runner keeps going forward, and the
        // full 6 are back in the next.
        Assert.Equal(5, WayIn(1, target), .1f);
        Assert.Equal(6, WayIn(1, target), .1f);
    }

    [Fact]
    public void ABreakEndsThePushOfABlow()
    {
        var target = Start();
        Road.Say(new PlayerStunnedREvent(-5, 1));
        Assert.True(WayIn(.2f, target) > .5f);
        // Sent 0.2 s into a push of one second, so the remaining 0.8 s must not carry the runner
        // on.
        Road.Say(new PlayerStoppedREvent());
        Assert.Equal(0, WayIn(1, target), .15f);
    }

    [Fact]
    public void StaysWhenTheSwordBreaksRightAfterARevive()
    {
        var target = Start();
        Road.Say(new PlayerStoppedREvent());
        Play(.5f);
        Road.Say(new PlayerStartedREvent());
        Play(.1f);
        // It comes while the runner is still gaining speed after the revive; that run-up must not
        // outlast the stop, so the way is exactly 0.
        Road.Say(new PlayerStoppedREvent());
        Assert.Equal(0, WayIn(1, target));
        Road.Say(new PlayerStartedREvent());
        Assert.True(WayIn(1, target) > 3);
    }

    [Fact]
    public void HurriesInABonusSector()
    {
        var target = Start();
        var sector = Entity.New("sector").Add<SectorBase>(it => it.sectorType = SectorTypes.Bonus);
        Road.Say(new OnSectorSpawnedREvent(sector));
        Play(.1f);
        // 2.25 times the usual 6.
        Assert.Equal(13.5f, WayIn(1, target), .01f);
    }
}
