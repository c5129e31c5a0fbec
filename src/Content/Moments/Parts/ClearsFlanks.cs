using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Moments;

/// <summary>
/// Rolls along with a bowling ball, and leaves nothing standing beside its way: after one blow it is flung
/// away, after more it is rolled flat.
/// </summary>
public sealed class ClearsFlanks : Component
{
    /// <summary>Size of a ball that has had more than one blow.</summary>
    const float Grown = 2;

    /// <summary>Metres to either side that the ball itself meets.</summary>
    const float OfBall = .9f;

    public BowlingBall Ball = null!;
    public Collider Flanks = null!;

    protected override void OnFrame()
    {
        if (!Ball.IsAlive())
        {
            Entity.Remove();
            return;
        }
        Flanks.On = Ball.col!.On;
        Entity.Position = Ball.Entity.Position;
    }

    protected override void OnSensorBegan(in Contact contact)
    {
        if (contact.Entity.Get<SliceTargetDefault>() is not { IsKilled: false } target)
            return;
        if (MathF.Abs(target.Entity.Position.X - Entity.Position.X) < OfBall)
            return;
        if (Ball.scaleRoot.LocalScale.X >= Grown)
            Ball.PressureTarget(target);
        else
            Ball.PushTarget(target);
    }
}
