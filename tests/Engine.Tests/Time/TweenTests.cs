using static Ashbrand.Engine.Tests.Steps;

namespace Ashbrand.Engine.Tests.Time;

public class TweenTests
{
    static string Name(Tween tween, List<string> told)
    {
        tween.Started = () => told.Add("started");
        tween.Done = () => told.Add(tween.IsRunning ? "done too early" : "done");
        tween.Ended = () => told.Add("ended");
        return "";
    }

    [Theory]
    [InlineData("runs out", "started,0,0.75,1,done,ended")]
    [InlineData("finish", "started,0,1,done,ended")]
    [InlineData("stop", "started,0,ended")]
    public void EndsTellWhatHappened(string how, string expected)
    {
        Loop.Reset();
        var told = new List<string>();
        var tween = Tween.Value(0, 1, .2f, x => told.Add(Numbers.Text(x, "0.##")));
        Name(tween, told);
        // Time starts with the frame that made it: the first frame from here is already on its way.
        tween.After(.1f);
        Loop.Frame(.1f);
        if (how == "finish")
            tween.Finish();
        if (how == "stop")
            tween.Stop();

        Frames(5, .1f);
        tween.Stop();
        tween.Finish();

        // Half of the time is 0.5 x (2 - 0.5) of the way.
        Assert.Equal(expected, string.Join(',', told));
    }

    [Fact]
    public void ARemovedTargetEndsItSilently()
    {
        Loop.Reset();
        var told = new List<string>();
        var entity = Entity.New("Target");
        var tween = Tween.Move(entity, Vector3.One, .5f);
        Name(tween, told);
        Frames(2);
        entity.Remove();
        Frames(40);

        tween.Finish();
        tween.Stop();

        Assert.False(tween.IsRunning);
        Assert.Equal(["started"], told);
    }

    [Fact]
    public void NoTimeMeansOneUpdateAFrame()
    {
        Loop.Reset();
        int updates = 0;
        void Again() => Tween.Value(0, 1, 0, _ => updates++).Done = Again;
        InFrame(Again);
        Assert.Equal(1, updates);

        Frames(9);

        Assert.Equal(10, updates);
    }

    [Fact]
    public void OnlyRealTimePassesWhileTheGameStands()
    {
        Loop.Reset();
        var told = new List<string>();
        Clock.Scale = 0;
        Entity.New("Probe").Add<Probe>().Step = () => told.Add("step");
        Tween.Delay(.5f, () => told.Add("delay"));
        Tween.Delay(.5f, () => told.Add("game delay")).GameTime();
        Sequence.New().Then(Tween.Delay(.5f, () => told.Add("delay in a sequence")));
        Tween.Value(0, 1, .5f, _ => { }).Done = () => told.Add("tween");

        Frames(60);

        Assert.Equal(["delay"], told);
    }

    [Fact]
    public void SequencesDoNotAddUpLateness()
    {
        Loop.Reset();
        var times = new List<float>();
        var sequence = Sequence.New();
        for (int i = 0; i < 5; i++)
            sequence.Then(Tween.Delay(.18f, () => times.Add(MathF.Round(Clock.Now, 3))));
        Assert.Equal(.9f, sequence.Seconds, 5);

        Frames(12, .1f);

        Assert.Equal([.2f, .4f, .6f, .8f, .9f], times);
    }

    [Fact]
    public void MembersPassedInOneFrameEndInOrderOfTime()
    {
        Loop.Reset();
        var told = new List<string>();
        var entity = Entity.New("Target");
        Tween Named(string name, Tween tween) => tween.WhenDone(() => told.Add(name));
        Sequence
            .New()
            .Then(Named("long", Tween.Value(0, 1, .05f, _ => { })))
            .With(Named("there", Tween.MoveX(entity, 4, .02f)))
            .Wait(.01f)
            .Do(() => told.Add($"at {entity.Position.X}"))
            .Then(Named("back", Tween.MoveX(entity, 1, .01f)))
            .Repeat(2)
            .WhenDone(() => told.Add("over"));

        Frames(2, .1f);

        string once = "there,long,at 4,back";
        Assert.Equal($"{once},{once},over", string.Join(',', told));
        Assert.Equal(1, entity.Position.X);
    }

    [Fact]
    public void FinishBringsEveryMemberToItsEnd()
    {
        Loop.Reset();
        var told = new List<string>();
        var entity = Entity.New("Target");
        var sequence = Sequence
            .New()
            .Then(Tween.MoveX(entity, 4, 1).WhenDone(() => told.Add("x")))
            .With(Tween.MoveY(entity, 2, .5f).WhenDone(() => told.Add("y")))
            .Do(() => told.Add("do"))
            .WhenDone(() => told.Add("over"));
        Frames(3);

        sequence.Finish();

        Assert.Equal(["y", "x", "do", "over"], told);
        Assert.Equal(new Vector3(4, 2, 0), entity.Position);
    }

    [Fact]
    public void AShakeReturnsExactlyToItsRest()
    {
        Loop.Reset();
        var first = new Vector3(.1f, 2.3f, -7.7f);
        var entity = Entity.New("Target");
        entity.Position = first;
        Tween? shake = null;
        float farthest = 0;
        for (int i = 0; i < 60; i++)
        {
            shake.Stop();
            shake = Tween.ShakePosition(entity, .5f, Vector3.One);
            Frames(2);
            farthest = Math.Max(farthest, Vector3.Distance(first, entity.Position));
        }
        shake.Stop();
        Assert.Equal(first, entity.Position);
        Assert.InRange(farthest, .01f, 1.8f);

        // A second one that starts on the way of the first takes over its rest.
        Tween.ShakePosition(entity, .5f, Vector3.One);
        Frames(5);
        Tween.ShakePosition(entity, .5f, Vector3.One);
        Frames(40);
        Assert.Equal(first, entity.Position);
    }

    [Theory]
    // (1 - u) x sin(pi x 2 x u): at a quarter 0.75 x 1, at three quarters 0.25 x -1, halved.
    [InlineData(15, 1.75f)]
    [InlineData(45, .875f)]
    [InlineData(60, 1)]
    public void APunchSwingsBackLess(int frames, float expected)
    {
        Loop.Reset();
        var entity = Entity.New("Target");
        Tween.PunchScale(entity, Vector3.One, 1, swings: 2, elasticity: .5f);

        Frames(frames);

        Assert.Equal(expected, entity.LocalScale.X, 4);
    }

    [Fact]
    public void AJumpGoesStraightWithEqualArcs()
    {
        Loop.Reset();
        var entity = Entity.New("Target");
        Tween.Jump(entity, new Vector3(8, 4, 0), 3, 2, 1).With(Ease.Linear);

        Frames(15); // a quarter of the way, top of the first of two hops
        Assert.Equal(2, entity.Position.X, 3);
        Assert.Equal(4, entity.Position.Y, 3);
        Frames(15);
        Assert.Equal(2, entity.Position.Y, 3);
        Frames(30);
        Assert.Equal(new Vector3(8, 4, 0), entity.Position);
    }

    [Fact]
    public void TurnsTakeTheShorterWay()
    {
        Loop.Reset();
        var entity = Entity.New("Target");
        entity.Angles = new Vector3(0, 350, 0);
        Tween.Turn(entity, new Vector3(0, 30, 0), 1).With(Ease.Linear);

        Frames(30);

        Assert.Equal(10, entity.Angles.Y, 2);
    }

    [Fact]
    public void StopAllDropsWhatItsListenersStart()
    {
        Loop.Reset();
        int ends = 0;
        int starts = 0;
        for (int i = 0; i < 3; i++)
            Tween.Value(0, 1, 1, _ => { }).Ended = () =>
            {
                ends++;
                Tween.Delay(0, () => starts++).Ended = () => ends++;
            };
        Tween.Delay(1, () => starts++).Ended = () => ends++;
        Frames(2);

        Tween.StopAll();
        Frames(90);

        Assert.Equal((4, 0), (ends, starts));
    }

    [Fact]
    public void EveryEaseGoesFromNothingToOne()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal(0, ease.At(0));
            Assert.Equal(1, ease.At(1));
            Assert.Equal(0, ease.At(.00001f), 2);
            Assert.Equal(1, ease.At(.99999f), 2);
            if (ease.ToString().StartsWith("InOut"))
                Assert.Equal(.5f, ease.At(.5f), 3);
        }
    }

    [Fact]
    public void RunningTweensAndRoutinesLeaveNoGarbage()
    {
        Loop.Reset();
        var probe = Entity.New("Probe").Add<Probe>();
        IEnumerator<Wait?> Steps()
        {
            while (true)
                yield return Wait.Seconds(.01f);
        }
        for (int i = 0; i < 50; i++)
        {
            var entity = Entity.New("Target");
            Tween.Move(entity, Vector3.One, 1000);
            Tween.ShakeAngles(entity, 1000, Vector3.One, 5000);
            Sequence
                .New()
                .Then(Tween.Scale(entity, 2, .3f))
                .Then(Tween.Scale(entity, 1, .3f))
                .Repeat(9999);
            probe.Run(Steps());
        }
        probe.Every(0, 0, () => { });
        Frames(100);

        Assert.Equal(0, Garbage.Of(() => Frames(100)));
    }
}
