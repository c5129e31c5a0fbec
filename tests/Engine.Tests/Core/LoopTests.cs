/*
 * Runs the loop by hand, frame by frame, and checks the order, the number and the timing of the
 * callbacks it makes. Probe components carry the callbacks, which write into local lists or
 * counters that are compared afterwards. Loop, Clock, Pointer and Log are static, so each test
 * starts with Loop.Reset and sets up its entities after it.
 */
namespace Ashbrand.Engine.Tests.Core;

public class LoopTests
{
    [Fact]
    public void PhasesComeInOrder()
    {
        Loop.Reset();
        var told = new List<string>();
        var probe = Entity.New("Probe").Add<Probe>();
        probe.FirstFrame = () => told.Add("first frame");
        probe.Step = () => told.Add("step");
        probe.LateFrame = () => told.Add("late");
        IEnumerator<Wait?> Routine(string name, Wait wait)
        {
            yield return wait;
            told.Add(name);
        }
        probe.Frame = () =>
        {
            told.Add("frame");
            probe.Frame = null;
            // These are started in another order than they are told in: the one for the frame's
            // end is started first and comes last. So the expected list shows the phases, not the
            // order of these calls.
            probe.Run(Routine("frame end", Wait.FrameEnd));
            probe.Run(Routine("routine", Wait.Until(() => true)));
            probe.Later(0, () => told.Add("later"));
            Tween.Delay(0, () => told.Add("delay"));
            Tween.Value(0, 1, 0, _ => told.Add("late tween")).On(TweenPhase.Late);
            Tween.Value(0, 1, 0, _ => told.Add("tween"));
        };
        Loop.Post(() => told.Add("posted"));
        Loop.Draw = () => told.Add("drawing");

        Loop.Frame(FrameSeconds);

        Assert.Equal(
            [
                "posted",
                "first frame",
                "step",
                "frame",
                "tween",
                "delay",
                "later",
                "routine",
                "late",
                "late tween",
                "drawing",
                "frame end",
            ],
            told
        );
    }

    /// <summary>
    /// Game time gives 60 steps a second. 1440 frames of 1/144 s are 10 s and so 600 steps, as are
    /// 600 frames of 1/60 s. At half the scale half of them are left, and at scale 0 none.
    /// </summary>
    [Theory]
    [InlineData(1 / 60f, 1, 600, 600)]
    [InlineData(1 / 144f, 1, 1440, 600)]
    [InlineData(.1f, 1, 10, 60)]
    [InlineData(.5f, 1, 10, 60)] // a frame counts as 0.1 s at most
    [InlineData(1 / 60f, .5f, 600, 300)]
    [InlineData(1 / 60f, 0, 600, 0)]
    public void StepsFollowGameTime(float frame, float scale, int frames, int steps)
    {
        Loop.Reset();
        Clock.Scale = scale;
        int count = 0;
        Entity.New("Probe").Add<Probe>().Step = () => count++;

        Frames(frames, frame);

        Assert.Equal(steps, count);
    }

    /// <summary>He minimises the window with the finger down, and lifts it meanwhile.</summary>
    [Fact]
    public void WhoIsAwayFindsTheGameAsHeLeftItAndItHearsThatHisFingerIsGone()
    {
        Loop.Reset();
        var told = new List<bool>();
        Pointer.Feed(0, Vector2.One, true);
        Frames(1);
        Entity.New("Probe").Add<Probe>().Frame = () => told.Add(Pointer.WentUp);
        float left = Clock.Now;

        // The finger is lifted between two standstills, in which no Frame callback runs. The
        // release has to be kept for the next real frame, and the hour away adds nothing to
        // Clock.Now.
        Loop.StandStill(.1f);
        Pointer.Feed(0, Vector2.One, false);
        Loop.StandStill(3600);

        Assert.Empty(told);
        Frames(1);
        Assert.Equal([true], told);
        Assert.Equal(left + FrameSeconds, Clock.Now, 5);
    }

    [Fact]
    public void EveryUsualFrameHasExactlyOneStep()
    {
        Loop.Reset();
        int count = 0;
        Entity.New("Probe").Add<Probe>().Step = () => count++;
        for (int i = 1; i <= 100_000; i++)
        {
            // Comparing after each frame, not just at the end, also catches a frame without a step
            // that is made up for by a later one with two.
            Loop.Frame(FrameSeconds);
            if (count != i)
                Assert.Fail($"{count} steps after {i} frames");
        }
    }

    [Fact]
    public void AFailingCallbackStopsNobody()
    {
        Loop.Reset();
        int later = 0;
        Entity.New("Bad").Add<Probe>().Frame = () => throw new InvalidOperationException("broken");
        Entity.New("Good").Add<Probe>().Frame = () => later++;

        Frames(2);

        Assert.Equal(2, later);
        Assert.Contains("broken", Log.Errors.First());
    }
}
