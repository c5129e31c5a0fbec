using Ashbrand.Content.Run;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Moments;

/// <summary>
/// Whoever jumps off a ramp lands with a blow that fells what stands around: the higher it was, the farther.
/// </summary>
public sealed class LandsHard : Component
{
    const float LeastRadius = 1.2f;
    const float RadiusPerMetre = 1.7f;
    const float GrowSeconds = .08f;
    const float Kick = 2;

    public TNTBomb Blow = null!;
    public float Damage;

    readonly BusListener bus = new();

    protected override void OnCreated() =>
        bus.Hear<RampJumpDownREvent>(jump => Later(jump.Duration, () => Land(jump.Height)));

    protected override void OnSwitchedOff() => bus.Leave();

    void Land(float height)
    {
        if (Singleton.Get<InfiniteMainTarget>() is not { } runner || !Blow.IsAlive())
            return;
        var hand = runner.horizontalTarget ?? runner.Entity;
        Blow.Entity.Position = hand.Position;
        Blow.Init(0, Damage, LeastRadius + RadiusPerMetre * height, GrowSeconds);
        Blow.Arm();
        Blow.Detonate();
        runner.Get<CutFeel>()?.Kick(Kick);
    }
}
