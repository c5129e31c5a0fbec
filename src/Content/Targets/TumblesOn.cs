using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Targets;

/// <summary>
/// A pickup that takes several knocks flies ahead with each, towards the middle of the road, and lies there
/// until the next.
/// </summary>
public sealed class TumblesOn : Component
{
    const float Seconds = .34f;
    const float Height = .8f;

    /// <summary>Metres that are left to the player when it has come down.</summary>
    const float Lead = 1.1f;

    /// <summary>Metres across the road.</summary>
    const float Aside = .7f;

    public CollectableBase Pickup = null!;

    protected override void OnCreated() => Pickup.onHitEvent.Add(FlyOn);

    void FlyOn()
    {
        var run = Singleton.Get<InfiniteMainTarget>();
        float pace = run == null ? 0 : run.CurrentSpeed + run.CurrentBonusSpeed;
        float x = Entity.Position.X;
        float aside = MathF.CopySign(MathF.Min(Aside, MathF.Abs(x)), -x);
        var landing = Entity.Position + new Vector3(aside, 0, pace * Seconds + Lead);
        Tween.Jump(Entity, landing, Height, 1, Seconds).With(Ease.Linear);
    }
}
