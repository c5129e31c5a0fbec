/*
 * Leads the hero over the ramp moment with a simulated finger, and tells which way he took by the
 * events heard, his height and the coins. The constructor runs anew for each test: it loads the
 * sword scene, places the ramp ahead of the hero and starts listening. A test then calls RunTo
 * twice, first at the machine until enough pieces stand, then down the rest of the stretch on one
 * side.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Tests.Moments;

/// <summary>A thumb that strikes the machine for a while, and then steers up the ramp or past it.</summary>
public class RampTests
{
    /// <summary>Of the stretch, which begins this far ahead of the player.</summary>
    const float Ahead = 4;
    const float Length = 21;
    /// <summary>
    /// These three are places across the road, in the hero's local X, to which RunTo steers.
    /// </summary>
    const float AtMachine = -.9f;
    const float OnRamp = .9f;
    const float PastRamp = -1.7f;

    readonly BusListener bus = new();
    readonly List<string> heard = [];
    readonly float start;
    /// <summary>
    /// Kept between calls of RunTo, so that the finger goes on from where it was and doesn't jump.
    /// </summary>
    Vector2 thumb = new(540, 500);
    int coins;

    static Player Hero => Singleton.Get<Player>()!;

    public RampTests()
    {
        Loop.Reset();
        GameContent.Register();
        Engine.Scenes.Load(GameModeHelper.SwordSceneName);
        Play(3);
        Pointer.Feed(0, thumb, true);
        Play(.2f);
        Hero.MeltedSword!.SetDurability(9999, 9999);
        // Taken after the first touch has had its time, because RunTo counts its way from here.
        start = Hero.Entity.Position.Z + Ahead;
        Catalog.Load<Entity>("Moments/ramp")!.Copy(null, new Vector3(0, 0, start));
        bus.Hear<RampEnterREvent>(_ => heard.Add("up"));
        bus.Hear<RampExitREvent>(_ => heard.Add("along"));
        bus.Hear<RampJumpDownREvent>(_ => heard.Add("down"));
        bus.Hear<OnCollectableCollected>(_ => coins++);
    }

    /// <summary>Leads the hand to this side until it is so far down the stretch, or for ever.</summary>
    float RunTo(float way, float x, Func<bool>? until = null)
    {
        float highest = 0;
        // The limit of frames turns a hero who is stuck into a failed assert below instead of an
        // endless loop.
        for (int frame = 0; frame < 1200 && Hero.Entity.Position.Z < start + way; frame++)
        {
            // Asked before each step. If it never holds, the run goes on to the full way, and only
            // the asserts of the test show that pieces are missing.
            if (until?.Invoke() == true)
                return highest;
            float off = x - Hero.Entity.LocalPosition.X;
            // The finger moves 40 for each metre he is off, and at most 40 a frame: .5 off gives
            // 20, 1.8 off gives 40.
            thumb.X += Math.Clamp(off * 40, -40, 40);
            Pointer.Feed(0, thumb, true);
            Play(FrameSeconds);
            highest = MathF.Max(highest, Hero.Entity.Position.Y);
            // The arm goes from pose to pose without a whole turn.
            Assert.True(Hero.Entity.BelowNamed("Bend")!.Up.Y > .9f);
        }
        Assert.True(Hero.Entity.Position.Z >= start + way);
        return highest;
    }

    static SliceTargetRampComponent Machine =>
        Engine
            .Scenes.Roots.Select(it => it.Get<SliceTargetRampComponent>())
            .First(it => it != null)!;

    static int Pieces => Machine.rampList.Count(it => it.IsAlive() && it.Shown);

    /// <summary>As before the ramp, wherever the way led.</summary>
    static void AssertIsBackOnRoad()
    {
        var runner = Singleton.Get<InfiniteMainTarget>()!;
        var steering = runner.PlayerSwerveController!;
        Assert.Equal((0, 0), (Hero.Entity.Position.Y, runner.CurrentBonusSpeed));
        // The bounds must mirror each other again; a limit left shifted to one side fails here.
        Assert.Equal(-steering.RightBound, steering.LeftBound);
        Assert.True(steering.RightBound > 1);
        Assert.Empty(Log.Errors);
    }

    [Fact]
    public void AWholeRampLeadsUpAlongItsTopAndBackToTheRoad()
    {
        RunTo(6, AtMachine, until: () => Pieces == 5);
        float highest = RunTo(Length, OnRamp);
        Assert.Equal(["up", "along", "down"], heard);
        Assert.Equal(2.4f, highest, .01f);
        Assert.True(coins >= 6);
        AssertIsBackOnRoad();
    }

    [Fact]
    public void APartOfItEndsInAJumpWhenTheTimeIsOver()
    {
        RunTo(6, AtMachine, until: () => Pieces == 2);
        RunTo(Length, OnRamp);
        // With two pieces there is no "along": he goes up and comes straight down.
        Assert.Equal(["up", "down"], heard);
        Play(1);
        Assert.False(Machine.sliceTargetCollider!.On);
        Assert.Equal(2, Pieces);
        AssertIsBackOnRoad();
    }

    [Fact]
    public void WhoSteersPastItStaysOnTheRoadAndLosesOnlyTheCoins()
    {
        RunTo(6, AtMachine, until: () => Pieces == 3);
        // RunTo returns the greatest height it saw, so 0 means that he never rose above the road.
        Assert.Equal(0, RunTo(Length, PastRamp));
        Assert.Empty(heard);
        Assert.Equal((0, 0), (coins, Pieces));
        AssertIsBackOnRoad();
    }
}
