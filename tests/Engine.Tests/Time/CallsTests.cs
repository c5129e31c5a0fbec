namespace Ashbrand.Engine.Tests.Time;

public class CallsTests
{
    readonly List<float> times = [];

    void Note() => times.Add(MathF.Round(Clock.Now, 3));

    [Theory]
    [InlineData(.25f, .1f, new[] { .3f, .4f, .5f, .6f, .7f })] // due at 0.25, 0.35, 0.45, ...
    [InlineData(.1f, .15f, new[] { .1f, .3f, .4f, .6f, .7f })] // due at 0.1, 0.25, 0.4, 0.55, 0.7
    [InlineData(.1f, .03f, new[] { .1f, .2f, .3f, .4f, .5f, .6f, .7f })]
    [InlineData(0, 0, new[] { .1f, .2f, .3f, .4f, .5f, .6f, .7f })]
    public void RepeatsKeepTheirBeatAndComeOnceAFrame(float first, float interval, float[] expected)
    {
        Loop.Reset();
        Entity.New("Probe").Add<Probe>().Every(first, interval, Note);

        Frames(7, .1f);

        Assert.Equal(expected, times);
    }

    [Fact]
    public void CallsOutliveHidingAndEndWithCancelOrRemoval()
    {
        Loop.Reset();
        var probe = Entity.New("Probe").Add<Probe>();
        probe.Later(.1f, Note);
        probe.Later(.2f, Note);
        probe.Entity.Shown = false;
        Frames(1, .1f);
        Assert.Equal([.1f], times);

        probe.Later(.3f, Note);
        probe.Cancel(Note);
        Frames(5, .1f);
        Assert.Equal([.1f], times);

        probe.Later(.1f, Note);
        probe.Entity.Remove();
        Frames(5, .1f);
        Assert.Single(times, .1f);
    }

    [Fact]
    public void DueCallsComeInOrderOfTimeAndThenOfMaking()
    {
        Loop.Reset();
        var told = new List<string>();
        var probe = Entity.New("Probe").Add<Probe>();
        foreach (
            var (name, seconds) in new[] { ("c", .07f), ("a", .05f), ("d", .07f), ("b", .06f) }
        )
            probe.Later(seconds, () => told.Add(name));

        Frames(1, .1f);

        Assert.Equal(["a", "b", "c", "d"], told);
    }
}
