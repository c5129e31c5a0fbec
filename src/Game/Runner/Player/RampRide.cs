using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Runner;

/// <summary>The main target's way up a ramp and down from it.</summary>
public sealed class RampRide : Component
{
    const float GainSeconds = 1;
    const float SpeedAfterJump = 6;

    readonly BusListener bus = new();
    InfiniteMainTarget runner = null!;
    Tween? enterY;
    Tween? enterZ;
    Tween? leaveY;
    Tween? leaveZ;
    Tween? gain;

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
    }

    protected override void OnRemoved() => bus.Leave();

    void EnterRamp(RampEnterREvent ramp)
    {
        runner.StopMovement = true;
        pace = new Vector2(ramp.YPosition, ramp.ZPosition).Length() / ramp.Duration;
        enterY = Tween
            .MoveY(Entity, ramp.YPosition, ramp.Duration)
            .With(Ease.Linear)
            .After(ramp.MoveDelay);
        enterZ = Tween
            .MoveZ(Entity, Entity.Position.Z + ramp.ZPosition, ramp.Duration)
            .With(Ease.Linear)
            .After(ramp.MoveDelay)
            .WhenDone(() => runner.StopMovement = false);
    }

    void LeaveRamp(RampExitREvent ramp)
    {
        enterY.Stop();
        enterZ.Stop();
        runner.StopMovement = true;
        leaveY = Tween.MoveY(Entity, ramp.YPosition, ramp.Duration).With(Ease.Linear);
        leaveZ = Tween
            .MoveZ(Entity, Entity.Position.Z + ramp.ZPosition, ramp.Duration)
            .With(Ease.Linear)
            .WhenDone(() => RunOnAfterRamp(ramp));
    }

    void RunOnAfterRamp(RampExitREvent ramp)
    {
        runner.StopMovement = false;
        if (!ramp.CanOverrideSpeed)
            return;
        HasSpeed = true;
        runner.CurrentSpeed = ramp.OverrideSpeed;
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
        gain.Stop();
        enterY.Stop();
        enterZ.Stop();
        leaveY.Stop();
        leaveZ.Stop();
        runner.StopMovement = false;
        HasSpeed = true;
        runner.CurrentSpeed = SpeedAfterJump;
        Tween
            .MoveY(Entity, jump.TargetY, jump.Duration)
            .With(Ease.InQuad)
            .WhenDone(() => HasSpeed = false);
    }
}
