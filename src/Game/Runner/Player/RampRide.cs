/*
 * Carries the main target along a ramp in a straight line of height and way, while the runner's
 * own movement is stopped. The enter and exit messages set a goal through Ride, OnFrame covers the
 * distance, and `arrive` then runs what follows. A jump down drops the ride and lets a tween take
 * the height.
 */
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Runner;

/// <summary>The main target's way up a ramp and down from it.</summary>
public sealed class RampRide : Component
{
    const float GainSeconds = 1;
    const float SpeedAfterJump = 6;

    readonly BusListener bus = new();
    InfiniteMainTarget runner = null!;
    Tween? gain;

    // The straight way that the ramp leads along.
    Vector2 goal;
    float secondsToWait;
    float secondsLeft;
    /// <summary>
    /// Null means that no ride is under way.
    /// </summary>
    Action? arrive;

    /// <summary>Nobody rides on without a sword; who gets a new one goes on from there.</summary>
    bool isBroken;

    /// <summary>Metres a second on the way up.</summary>
    float pace;

    /// <summary>The run goes as fast as the ramp wants.</summary>
    public bool HasSpeed { get; private set; }

    protected override void OnCreated()
    {
        runner = Get<InfiniteMainTarget>()!;
        bus.Hear<RampEnterREvent>(EnterRamp);
        bus.Hear<RampExitREvent>(LeaveRamp);
        bus.Hear<RampJumpDownREvent>(JumpDown);
        bus.Hear<SwordDurabilityFinishedREvent>(_ => isBroken = true);
        bus.Hear<PlayerSwordMeltedREvent>(_ => isBroken = false);
    }

    void EnterRamp(RampEnterREvent ramp)
    {
        // A ramp 3 high and 4 long in 2 seconds gives 5 / 2 = 2.5. The speed after the exit grows
        // from this.
        pace = new Vector2(ramp.YPosition, ramp.ZPosition).Length() / ramp.Duration;
        secondsToWait = ramp.MoveDelay;
        Ride(ramp.YPosition, ramp.ZPosition, ramp.Duration, static () => { });
    }

    void LeaveRamp(RampExitREvent ramp)
    {
        // Drops what is left of the entry delay.
        secondsToWait = 0;
        Ride(ramp.YPosition, ramp.ZPosition, ramp.Duration, () => RunOnAfterRamp(ramp));
    }

    void Ride(float height, float way, float seconds, Action whenThere)
    {
        runner.StopMovement = true;
        // The height is absolute, the way is counted from here: at Z 40, a way of 10 leads to 50.
        goal = new Vector2(height, Entity.Position.Z + way);
        secondsLeft = seconds;
        arrive = whenThere;
    }

    protected override void OnFrame()
    {
        if (arrive == null || isBroken)
            return;
        // A new sword lets the run go on by itself.
        runner.StopMovement = true;
        secondsToWait -= Clock.Delta;
        if (secondsToWait >= 0)
            return;
        // A share of what is left keeps the pace even: with 1 s left and frames of .25 s it is
        // 1/4, 1/3, 1/2, then 1, which lands exactly on the goal.
        float share = secondsLeft <= Clock.Delta ? 1 : Clock.Delta / secondsLeft;
        secondsLeft -= Clock.Delta;
        var place = Entity.Position;
        var next = Mix.Of(new Vector2(place.Y, place.Z), goal, share);
        Entity.Position = new Vector3(place.X, next.X, next.Y);
        if (share < 1)
            return;
        runner.StopMovement = false;
        var arrived = arrive;
        // Cleared before the call, so that a ride started by it would not be wiped.
        arrive = null;
        arrived();
    }

    void RunOnAfterRamp(RampExitREvent ramp)
    {
        if (!ramp.CanOverrideSpeed)
            return;
        HasSpeed = true;
        runner.CurrentSpeed = ramp.OverrideSpeed;
        // Two tweens would fight over the speed.
        gain.Stop();
        gain = Tween.Value(
            pace,
            ramp.OverrideSpeed,
            GainSeconds,
            value => runner.CurrentSpeed = value
        );
    }

    void JumpDown(RampJumpDownREvent jump)
    {
        // Otherwise the gain would overwrite the jump's speed.
        gain.Stop();
        arrive = null;
        runner.StopMovement = false;
        HasSpeed = true;
        runner.CurrentSpeed = SpeedAfterJump;
        Tween
            .MoveY(Entity, jump.TargetY, jump.Duration)
            .With(Ease.InQuad)
            .WhenDone(() => HasSpeed = false);
    }
}
