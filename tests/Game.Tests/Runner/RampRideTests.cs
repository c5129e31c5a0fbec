/*
 * Rides the runner over a ramp and checks its height and way at each stage. The constructor starts
 * it at speed 4 with the first touch already given; the tests then send the ramp's messages and
 * measure the progress with WayIn. Climb, top and jump each have their own height, distance and
 * time.
 */
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Tests.Runner;

public class RampRideTests
{
    readonly Entity runner;

    public RampRideTests()
    {
        Loop.Reset();
        runner = Entity
            .New("main target")
            .Add<InfiniteMainTarget>(it => (it.autoMove, it.speed) = (true, 4))
            .Entity;
        Road.Say(new OnFirstTouchREvent());
        Play(.2f);
    }

    float WayIn(float seconds)
    {
        float before = runner.Position.Z;
        Play(seconds);
        return runner.Position.Z - before;
    }

    /// <summary>Up 3 and on 6 metres in 1 second.</summary>
    static void Enter() => Road.Say(new RampEnterREvent(3, 1) { ZPosition = 6 });

    [Fact]
    public void TheRunGoesUpAlongTheTopAndDownToTheRoad()
    {
        Enter();
        // Half the time gives half of both: 3 of the 6 metres on and 1.5 of the 3 up.
        Assert.Equal(3, WayIn(.5f), .11f);
        Assert.Equal(1.5f, runner.Position.Y, .06f);
        Road.Say(
            new RampExitREvent(3, .5f, false)
            {
                ZPosition = 4,
                CanOverrideSpeed = true,
                OverrideSpeed = 8,
            }
        );
        Assert.Equal(4, WayIn(.5f + FrameSeconds), .2f);
        Assert.Equal(3, runner.Position.Y);
        Play(1);
        // The speed given at the exit replaces the runner's own 4 until the jump has ended.
        Assert.Equal(8, WayIn(1), .1f);

        Road.Say(new RampJumpDownREvent { TargetY = 0, Duration = 1 });
        Assert.Equal(3, WayIn(.5f), .11f);
        // A quarter of the height after half the time.
        Assert.Equal(2.25f, runner.Position.Y, .11f);
        Play(.6f);
        Assert.Equal(0, runner.Position.Y);
        Assert.Equal(4, WayIn(1), .1f);
    }

    [Fact]
    public void WhoseSwordBreaksOnTheSlopeGoesOnFromThereWithANewOne()
    {
        Enter();
        Play(.5f);
        float height = runner.Position.Y;
        Road.Say(new SwordDurabilityFinishedREvent(null!));
        Assert.Equal(0, WayIn(2), .01f);
        Road.Say(new PlayerSwordMeltedREvent(null!));
        // The new sword and another touch together set the runner going again.
        Road.Say(new OnFirstTouchREvent());
        Assert.Equal(height, runner.Position.Y, .01f);
        // Half the climb of one second was left, so 0.6 s are enough to reach the top at 3.
        Play(.6f);
        Assert.Equal(3, runner.Position.Y);
    }
}
