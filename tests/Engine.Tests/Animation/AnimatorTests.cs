/*
 * Runs an Animator on a small entity and reads its effect from positions, angles and counters. At
 * builds states that hold one x, so a fade shows as a number between two of them, and Make puts a
 * plan on a new entity. Frames then lets time pass in steps of a sixtieth of a second, while
 * InFrame acts within a frame. Loop.Reset comes first in each test, because the loop and the log
 * are shared by the process.
 */
using static Ashbrand.Engine.Tests.Steps;

namespace Ashbrand.Engine.Tests.Animation;

public class AnimatorTests
{
    sealed class Bell : Component
    {
        public float Volume;
        public int Rings;
    }

    /// <summary>Holds the animated entity at one x.</summary>
    static AnimatorState At(string name, float x) => new(name, new Motion().Move("", (0, x, 0, 0)));

    /// <summary>
    /// The build action runs before the Animator is added, so the children that a motion names are
    /// there when it gets its plan.
    /// </summary>
    static Animator Make(AnimatorPlan plan, Action<Entity>? build = null)
    {
        var entity = Entity.New("Figure");
        build?.Invoke(entity);
        return entity.Add<Animator>(animator => animator.Plan = plan);
    }

    [Fact]
    public void StatesFadeInSecondsAndInSharesOfTheirLength()
    {
        Loop.Reset();
        var plan = AnimatorPlan.Of(At("Low", 2), At("High", 10));
        // Play takes its fade as a share of this length and PlayOver takes seconds: .5 means 15
        // frames in the one and 30 in the other.
        plan.Layers[0].States[0].Motion!.Length = .5f;
        var animator = Make(plan);
        Frames(1);
        Assert.Equal(2, animator.Entity.Position.X, 4);

        InFrame(() => animator.PlayOver("High", .5f));
        Assert.Equal(2, animator.Entity.Position.X, 4);
        Frames(15);
        // 15 frames are half of the fade: 2 + (10 - 2) / 2 = 6.
        Assert.Equal(6, animator.Entity.Position.X, 3);
        Frames(15);
        Assert.Equal(10, animator.Entity.Position.X);

        // Half of half a second, and a third state comes in halfway: the mixture fades as a whole.
        InFrame(() => animator.Play("Low", .5f));
        // Whole-number division gives 7, so the 15 frames of this fade are cut off just before
        // their middle.
        Frames(15 / 2);
        float mixture = animator.Entity.Position.X;
        InFrame(() => animator.PlayOver("High", .5f));
        Assert.Equal(mixture, animator.Entity.Position.X, 3);
        Frames(15);
        // The new fade starts from the mixture as it stood, so halfway it is the mean of that
        // value and 10. If Low went on fading beneath it, the result would differ.
        Assert.Equal((mixture + 10) / 2, animator.Entity.Position.X, 3);
        Assert.Empty(Log.Errors);
    }

    [Fact]
    public void AStateThatPlaysBeginsAnewAndUnknownOnesAreIgnored()
    {
        Loop.Reset();
        var rise = new Motion().Move("", (0, 0, 0, 0), (1, 0, 8, 0));
        var animator = Make(AnimatorPlan.Of(new AnimatorState("Rise", rise)));
        Frames(30);
        Assert.Equal(4, animator.Entity.Position.Y, 3);

        InFrame(() => animator.Play("Rise"));
        // The restart shows in the same frame, before any time has passed, and the 60 frames below
        // then reach the last key at 8.
        Assert.Equal(0, animator.Entity.Position.Y);
        animator.Play("Fall");
        animator.Play("Fall");
        Frames(60);

        Assert.Equal(8, animator.Entity.Position.Y);
        // Two calls with the same unknown name leave one line in the log, and neither disturbs the
        // state that plays.
        Assert.Single(Log.Lines, line => line.Text.Contains("\"Fall\""));
        Assert.False(Make(new AnimatorPlan()).HasStates);
    }

    [Fact]
    public void ATriggerIsUsedOnceAndAFlagHoldsItsState()
    {
        Loop.Reset();
        var plan = AnimatorPlan.Of(At("Idle", 0), At("Stun", 1), At("Swing", 2));
        // An empty first name doesn't tie a change to one state; here it leads from Idle to Stun.
        // Seconds = 0 leaves out the fade, so a position is exact as soon as the state changes.
        plan.Layers[0].Changes =
        [
            new("", "Stun", If.Is("Hit")) { Seconds = 0 },
            new("Stun", "Idle") { Seconds = 0, After = 1 },
            new("Idle", "Swing", If.Is("Swinging")) { Seconds = 0 },
            new("Swing", "Idle", If.Not("Swinging")) { Seconds = 0 },
        ];
        var animator = Make(plan);
        Frames(1);

        animator.Trigger("Hit");
        Frames(60);
        Assert.Equal("Stun", animator.StateOf());
        Frames(1);
        // Were the trigger still set, the first change would lead back to Stun from here.
        Assert.Equal("Idle", animator.StateOf());
        animator.Set("Swinging", true);
        Frames(1);
        Assert.Equal(2, animator.Entity.Position.X);

        // Reset clears the flag, returns to the first state and sets its pose at once; no frame
        // runs before the checks.
        animator.Reset();
        Assert.False(animator.GetBool("Swinging"));
        Assert.Equal("Idle", animator.StateOf());
        Assert.Equal(0, animator.Entity.Position.X);
    }

    [Fact]
    public void LayersCoverByTheirWeightAndLeaveTheRestToOthers()
    {
        Loop.Reset();
        var nod = new Motion().Turn("Head", (0, 40, 0, 0));
        var plan = new AnimatorPlan
        {
            Layers =
            [
                new("Body") { States = [At("Stand", 2)] },
                new("Lean") { Weight = .25f, States = [At("Lean", 10)] },
                new("Nod") { Weight = 0, States = [new("Nod", nod)] },
            ],
        };
        Entity head = null!;
        var animator = Make(plan, body => head = Entity.New("Head", body));
        head.LocalAngles = new Vector3(0, 15, 0);
        Frames(1);
        // Lean covers a quarter of what lies below it: 2 + .25 * (10 - 2) = 4.
        Assert.Equal(4, animator.Entity.Position.X, 4);
        // A layer of weight 0 writes nothing, so the head keeps the angle that was set by hand.
        Assert.Equal(15, head.LocalAngles.Y, 3);

        animator.SetWeight(animator.LayerOf("Nod"), 1);
        Frames(1);
        Assert.Equal(40, head.LocalAngles.X, 3);
    }

    [Fact]
    public void EventsComeInEveryLoopAndFieldsFollowTheirKeys()
    {
        Loop.Reset();
        // Starts count in ones and ends in hundreds, so a single number tells how often each call
        // came. One loop takes 30 frames at a pace of 1.
        var toll = new Motion { Length = .5f, Loops = true }
            .Field("Bell", (Bell bell) => ref bell.Volume, (0, 1), (.25f, 3), (.5f, 1))
            .Call<Bell>(0, bell => bell.Rings += 1)
            .Call<Bell>(.5f, bell => bell.Rings += 100);
        var plan = AnimatorPlan.Of(new AnimatorState("Toll", toll) { SpeedFrom = "Pace" });
        plan.Parameters["Pace"] = 1;
        Bell bell = null!;
        var animator = Make(plan, tower => bell = Entity.New("Bell", tower).Add<Bell>());

        Frames(1);
        Assert.Equal(1, bell.Rings);
        Frames(14);
        Assert.Equal(3, bell.Volume, 3);
        Frames(45);
        // One second: the third loop begins.
        Assert.Equal(203, bell.Rings);

        animator.Set("Pace", 2);
        Frames(15);
        // At twice the pace 15 frames are a whole loop, which adds one end and one start: 203 +
        // 100 + 1.
        Assert.Equal(304, bell.Rings);
        animator.On = false;
        Frames(60);
        Assert.Equal(304, bell.Rings);
    }

    [Fact]
    public void AParameterCanLeadThePose()
    {
        Loop.Reset();
        var rise = new Motion { Length = 2 }.Move("", (0, 0, 0, 0), (2, 0, 8, 0));
        var animator = Make(
            AnimatorPlan.Of(new AnimatorState("Rise", rise) { PoseFrom = "Share" })
        );
        animator.Set("Share", .5f);
        Frames(2);
        // Share picks the moment, not the clock: .5 of two seconds is the middle of the rise, and
        // it stays there over both frames.
        Assert.Equal(4, animator.Entity.Position.Y, 4);
        animator.Set("Share", 1);
        Frames(1);
        Assert.Equal(8, animator.Entity.Position.Y, 4);
    }

    [Fact]
    public void ASteadyFrameLeavesNoGarbage()
    {
        Loop.Reset();
        var swing = new Motion { Loops = true }
            .Turn("Arm", (0, 0, 0, 40), (.5f, 0, 0, -55), (1, 0, 0, 40))
            .Call<Animator>(.5f, static _ => { });
        var animator = Make(
            AnimatorPlan.Of(new AnimatorState("Swing", swing)),
            body => Entity.New("Arm", body)
        );
        animator.Entity.Add<BoneMotion>(bones => bones.Bones = [animator.Entity.Children[0]]);
        // These frames take up what is allocated only once, so the measurement below sees the
        // steady state. Both spans are long enough for the motion to loop and raise its call.
        Frames(120);

        Assert.Equal(0, Garbage.Of(() => Frames(120)));
    }
}
