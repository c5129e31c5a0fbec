using static Ashbrand.Engine.Tests.Steps;

namespace Ashbrand.Engine.Tests.Time;

public class RoutineTests
{
    static Probe NewProbe() => Entity.New("Probe").Add<Probe>();

    [Fact]
    public void ATweenAndAWaitOfEqualLengthEndTogether()
    {
        Loop.Reset();
        var told = new List<string>();
        float value = 0;
        var probe = NewProbe();
        long start = 0;
        IEnumerator<Wait?> Watch()
        {
            yield return Wait.Seconds(.5f);
            told.Add($"routine after {Loop.FrameCount - start} frames sees {value}");
        }
        InFrame(() =>
        {
            start = Loop.FrameCount;
            probe.Run(Watch());
            Tween.Value(0, 7, .5f, x => value = x).Done = () =>
                told.Add($"tween after {Loop.FrameCount - start} frames");
        });

        Frames(40);

        Assert.Equal(["tween after 30 frames", "routine after 30 frames sees 7"], told);
    }

    public static TheoryData<string, int> Waits =>
        new()
        {
            { "null", 1 },
            { "0 seconds", 1 },
            { "a hundredth", 1 },
            { "two frames", 2 },
            { "real seconds", 3 },
            { "a step", 1 },
            { "the frame's end", 0 },
            { "a test that holds", 0 },
            { "a test in 5 frames", 5 },
        };

    [Theory]
    [MemberData(nameof(Waits))]
    public void WaitsEndInTheirFrame(string kind, int frames)
    {
        Loop.Reset();
        long start = 0;
        long end = 0;
        var wait = kind switch
        {
            "null" => null,
            "0 seconds" => Wait.Seconds(0),
            "a hundredth" => Wait.Seconds(.01f),
            "two frames" => Wait.Seconds(2 / 60f),
            "real seconds" => Wait.RealSeconds(3 / 60f),
            "a step" => Wait.Step,
            "the frame's end" => Wait.FrameEnd,
            "a test that holds" => Wait.Until(() => true),
            _ => Wait.Until(() => Loop.FrameCount >= start + 5),
        };
        IEnumerator<Wait?> Steps()
        {
            yield return wait;
            end = Loop.FrameCount;
        }
        var probe = NewProbe();
        InFrame(() =>
        {
            start = Loop.FrameCount;
            probe.Run(Steps());
        });

        Frames(6);

        Assert.Equal(frames, end - start);
    }

    [Fact]
    public void OneTargetEachHundredthIsOneAFrame()
    {
        Loop.Reset();
        int targets = 0;
        IEnumerator<Wait?> Steps()
        {
            while (true)
            {
                yield return Wait.Seconds(.01f);
                targets++;
            }
        }
        NewProbe().Run(Steps());

        Frames(30, .1f);

        Assert.Equal(30, targets);
    }

    [Fact]
    public void WhoWaitsForARoutineGoesOnInTheFrameInWhichItEnds()
    {
        Loop.Reset();
        var told = new List<string>();
        var probe = NewProbe();
        IEnumerator<Wait?> Inner()
        {
            for (int i = 0; i < 3; i++)
                yield return null;
            told.Add($"inner {Loop.FrameCount}");
        }
        IEnumerator<Wait?> Outer()
        {
            yield return Wait.For(probe.Run(Inner()));
            told.Add($"outer {Loop.FrameCount}");
        }
        probe.Run(Outer());

        Frames(5);

        Assert.Equal(["inner 3", "outer 3"], told);
    }

    [Theory]
    [InlineData("off", false, true)]
    [InlineData("hidden", false, false)]
    [InlineData("removed", false, false)]
    [InlineData("component removed", false, true)]
    [InlineData("hidden and shown again", false, false)]
    public void RoutinesEndWithTheirOwner(string how, bool componentGoesOn, bool entityGoesOn)
    {
        Loop.Reset();
        var probe = NewProbe();
        int ofComponent = 0;
        int ofEntity = 0;
        bool isClosed = false;
        IEnumerator<Wait?> Count(Action count)
        {
            try
            {
                while (true)
                {
                    yield return null;
                    count();
                }
            }
            finally
            {
                isClosed = true;
            }
        }
        var routine = probe.Run(Count(() => ofComponent++));
        probe.Entity.Run(Count(() => ofEntity++));
        Frames(3);

        if (how == "off")
            probe.On = false;
        else if (how == "removed")
            probe.Entity.Remove();
        else if (how == "component removed")
            probe.Remove();
        else
            probe.Entity.Shown = false;
        if (how == "hidden and shown again")
            probe.Entity.Shown = true;
        Frames(1);
        (ofComponent, ofEntity) = (0, 0);
        Frames(3);

        Assert.Equal(componentGoesOn, ofComponent > 0);
        Assert.Equal(entityGoesOn, ofEntity > 0);
        Assert.True(routine.IsDone);
        Assert.True(isClosed);
        Assert.Empty(Log.Errors);
    }

    [Fact]
    public void OnWhatDoesNotRunNoRoutineStarts()
    {
        Loop.Reset();
        var probe = NewProbe();
        probe.On = false;
        IEnumerator<Wait?> Steps()
        {
            Assert.Fail("started");
            yield return null;
        }

        Assert.True(probe.Run(Steps()).IsDone);

        Assert.Single(Log.Lines, line => line.Kind == LogKind.Warning);
    }

    [Fact]
    public void AwaitedWaitsGoOnAtOnceAndEndWithTheProcess()
    {
        Loop.Reset();
        var told = new List<string>();
        using var other = new ManualResetEventSlim();
        async Task Work()
        {
            await Clock.Delay(.5f);
            told.Add($"delay {Loop.FrameCount}");
            await Clock.NextFrame();
            told.Add($"next {Loop.FrameCount}");
            await Task.Run(other.Wait);
            told.Add(Clock.Now > 0 ? "back" : "lost");
            await Clock.Delay(100);
            told.Add("never");
        }
        var work = Work();

        Frames(31);
        Assert.Equal(["delay 30", "next 31"], told);
        other.Set();
        Assert.True(SpinWait.SpinUntil(() => Again() && told.Count == 3, 5000));
        Loop.Reset();

        Assert.True(work.IsCanceled);
        Assert.Equal("back", told[^1]);

        static bool Again()
        {
            Loop.Frame(FrameSeconds);
            return true;
        }
    }
}
