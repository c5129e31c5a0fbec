/*
 * Tests a ramp that rises piece by piece as a machine loses health during a countdown, and the
 * triggers by which a player takes the ramp or runs past it. Build assembles the machine with its
 * target, pieces, edges and dial; Strike lands a blow of a given power on that target, and Ramp
 * sums up what shows afterwards. The last two tests need no machine: they set up the triggers with
 * Place and touch them directly. Play moves time on between steps, and the expected values depend
 * on those durations.
 */
using Ashbrand.Game.Targets;
using static Ashbrand.Game.Tests.Targets.Orchard;

namespace Ashbrand.Game.Tests.Targets;

public class RampTests
{
    /// <summary>
    /// xUnit makes a new instance of the class for each case, so this runs before Build puts
    /// anything down and no case inherits the sword power of another.
    /// </summary>
    readonly Orchard orchard = new();

    /// <summary>A machine of health 10 that raises five pieces within so many seconds.</summary>
    static SliceTargetRampComponent Build(float seconds)
    {
        // With health 10 and five pieces, a piece stands for 2 health, which is what the counts in
        // the tests rest on.
        var target = Put("blows")
            .Add<SliceTargetDefault>(it => (it.health, it.rewardValue, it.strength) = (10, 0, 0));
        var machine = Entity
            .New("ramp")
            .Add<SliceTargetRampComponent>(it =>
            {
                (it.sliceTarget, it.sliceTargetCollider) = (target, target.Get<Collider>());
                (it.gear, it.arm) = (Entity.New("gear"), Entity.New("arm"));
                (it.alarmParent, it.fillText) = (
                    Entity.New("dial"),
                    Entity.New("s").Add<WorldText>()
                );
                (it.materialList, it.rendererList) = (
                    [new(), new()],
                    [new() { mRenderer = Plate() }]
                );
                // Pieces and edges are added in pairs, so that an index means the same step in
                // both lists. With three pieces up, the edge that shows is number 2.
                for (int i = 0; i < 5; i++)
                {
                    it.rampList.Add(Entity.New("piece"));
                    it.jumpDownTriggerList.Add(Place<RampJumpDown>());
                }
                it.choiceTriggerList = [Entity.New("up"), Entity.New("past")];
                it.firstShotCloseObjectList = [Entity.New("marks")];
            });
        // Comes after the machine because it refers back to it, and sits on the same entity.
        machine.Entity.Add<RampVariableContainer>(it =>
            (it.alarmDuration, it.sliceTargetRampComponent) = (seconds, machine)
        );
        // Two frames pass before a test gets the machine, so that it is found at rest, with no
        // piece, edge or choice showing.
        Play(2 * FrameSeconds);
        return machine;
    }

    static Renderer Plate() => Entity.New("plate").Add<Renderer>();

    /// <summary>
    /// The trigger is given the collider of its own entity, which Put has to supply.
    /// </summary>
    static T Place<T>()
        where T : RampTrigger, new()
    {
        var place = Put(typeof(T).Name);
        return place.Add<T>(it => it.mCollider = place.Get<Collider>()!);
    }

    /// <summary>
    /// The power equals the health taken: 3, 4 and 3 use up all 10.
    /// </summary>
    void Strike(SliceTargetRampComponent machine, float power)
    {
        orchard.Sword.SetPower(power);
        Touch(machine.sliceTarget!, it => it.isPlayer = true);
    }

    /// <summary>Pieces that stand or rise, and the edge from which one can jump.</summary>
    static (int Pieces, int Edge) Ramp(SliceTargetRampComponent machine) =>
        (
            machine.rampList.Count(it => it.Shown),
            machine.jumpDownTriggerList.FindIndex(it => it.Entity.Shown)
        );

    [Fact]
    public void TheRampRisesWithTheHealthThatTheMachineLoses()
    {
        var machine = Build(4);
        var slot = machine.rendererList[0];
        Assert.Equal((0, -1), Ramp(machine));
        Assert.DoesNotContain(machine.choiceTriggerList, it => it.Shown);

        // 3 lost health is worth one and a half pieces, and only whole ones rise. This first blow
        // also starts the countdown, opens the choices and hides the marks.
        Strike(machine, 3);
        Assert.Equal((1, 0), Ramp(machine));
        Assert.DoesNotContain(machine.choiceTriggerList, it => !it.Shown);
        Assert.False(machine.firstShotCloseObjectList[0].Shown);
        // Kept for the comparison by reference after the next blow, when the slot must hold
        // another material object.
        var first = slot.mRenderer!.Shared[0];
        // One of four seconds is gone: the dial reads 3 and the gear has made a quarter of a turn.
        Play(1);
        Assert.Equal((0, "3"), (machine.rampList[0].LocalPosition.Y, machine.fillText!.Text));
        Assert.Equal(90, machine.gear!.LocalAngles.Z, .01f);

        // 7 lost health makes 3.5, so three pieces stand.
        Strike(machine, 4);
        Assert.Equal((3, 2), Ramp(machine));
        Assert.NotSame(first, slot.mRenderer.Shared[0]);

        Strike(machine, 3);
        Assert.Equal((5, 4), Ramp(machine));
        // Longer than what is left of the four seconds, so a countdown still running would have
        // ended in here.
        Play(5);
        Assert.All(machine.rampList, it => Assert.Equal(0, it.LocalPosition.Y));
        // Only the gear sinks: the countdown is off.
        Assert.Equal((-2, 0), (machine.gear.LocalPosition.Y, machine.arm!.LocalPosition.Y));
    }

    /// <summary>Without any time it is over with the first blow.</summary>
    [Theory]
    [InlineData(4)]
    [InlineData(0)]
    public void WhatStandsWhenTheTimeIsOverStays(float seconds)
    {
        var machine = Build(seconds);
        Strike(machine, 5);
        // The extra .6 seconds gives gear and arm the time to sink to -2.
        Play(seconds + .6f);
        Assert.False(machine.alarmParent!.Shown);
        Assert.Equal((-2, -2), (machine.gear!.LocalPosition.Y, machine.arm!.LocalPosition.Y));
        // A blow after the end takes no health and raises nothing: the two pieces from the first 5
        // points stay, and so does the health of 5.
        Strike(machine, 5);
        Assert.Equal((2, 1), Ramp(machine));
        Assert.Equal(5, machine.sliceTarget!.CurrentHealth);
    }

    [Fact]
    public void ABladeOrABoltTakesAWayButNothingThatFliesByItself()
    {
        var (up, past) = (Place<RampEnter>(), Place<RampFailChoice>());
        up.otherChoice = past.Entity;
        (up.targetYPos, up.targetZPos, up.duration) = (2, 6, 1.5f);
        var heard = Hear<RampEnterREvent>();
        // None of these three may use up the trigger, or the touches below would raise no event.
        Touch(up, it => it.isHelper = true);
        Touch(up, it => it.isCatapultBomb = true);
        Touch(up, it => it.isBouncyThrowKnife = true);
        Assert.Empty(heard);
        past.Entity.SetX(9);
        Touch(up, it => it.isCrossbowCartProjectile = true);
        Touch(up, it => it.isPlayer = true);
        // Two valid touches give exactly one event, so the trigger works once. Taking the ramp
        // also hides the other choice.
        var ride = Assert.Single(heard);
        Assert.Equal((2, 6, 1.5f), (ride.YPosition, ride.ZPosition, ride.Duration));
        Assert.False(past.Entity.Shown);
    }

    [Fact]
    public void WhoRunsPastSeesTheRampFallAndItsCoinsFlyAway()
    {
        var past = Place<RampFailChoice>();
        var (stands, waits) = (Entity.New("stands"), Entity.New("waits"));
        // A hidden road piece is left out of the fall: it is still alive when the shown one has
        // been destroyed.
        waits.Shown = false;
        (past.rampRoadList, past.upParent) = ([stands, waits], Entity.New("coins"));
        var (edge, up) = (Place<RampJumpDown>(), Place<RampEnter>());
        edge.Entity.SetX(5);
        up.Entity.SetX(5);
        (past.rampDownTriggerList, past.otherChoice) = ([edge.Entity], up.Entity);
        Touch(past, it => it.isPlayer = true);
        Assert.False(edge.Entity.Shown || up.Entity.Shown);
        // The fall is checked halfway, below -2 but not yet removed; a second later the piece is
        // gone.
        Play(.8f);
        Assert.True(stands.Position.Y < -2);
        Play(1);
        Assert.Equal((false, true), (stands.IsAlive(), waits.IsAlive()));
        Play(4);
        Assert.Equal(10, past.upParent.Position.Y, .01f);
    }
}
