using R3;
using static Ashbrand.Engine.Tests.Steps;

namespace Ashbrand.Engine.Tests.Time;

public class StreamTests
{
    [Fact]
    public void DeliveriesComeSoManyFramesAfterThePublish()
    {
        Loop.Reset();
        var subject = new Subject<string>();
        var told = new List<string>();
        subject.AfterFrames(1).Subscribe(name => told.Add($"{name} {Loop.FrameCount}"));
        var probe = Entity.New("Probe").Add<Probe>();
        IEnumerator<Wait?> Publish()
        {
            yield return Wait.Until(() => true);
            subject.OnNext("routine");
            yield return Wait.FrameEnd;
            subject.OnNext("end");
        }

        InFrame(() =>
        {
            probe.Run(Publish());
            subject.OnNext("frame");
        });
        Assert.Empty(told);
        Frames(2);

        Assert.Equal(["frame 2", "routine 2", "end 2"], told);
    }

    [Fact]
    public void WhatStillWaitsEndsWithTheSubscription()
    {
        Loop.Reset();
        var subject = new Subject<int>();
        var told = new List<string>();
        var first = subject.AfterFrames(1).Subscribe(x => told.Add($"first {x}"));
        subject.AfterFrames(1).Subscribe(x => told.Add($"second {x}"), _ => told.Add("over"));
        subject.OnNext(1);
        first.Dispose();
        Frames(2);
        Assert.Equal(["second 1"], told);

        subject.OnNext(2);
        Streams.DropWaiting();
        Frames(2);
        Assert.Equal(["second 1"], told);

        subject.OnNext(3);
        subject.OnCompleted();
        Frames(2);
        Assert.Equal(["second 1", "second 3", "over"], told);
    }

    [Fact]
    public void AFailingHandlerIsLoggedAndStays()
    {
        Loop.Reset();
        var subject = new Subject<int>();
        int calls = 0;
        subject.Subscribe(_ =>
        {
            calls++;
            throw new InvalidOperationException("broken");
        });
        subject.OnNext(1);
        subject.OnNext(2);

        Assert.Equal(2, calls);
        Assert.Equal(2, Log.Errors.Count(text => text.Contains("broken")));
    }
}
