using Ashbrand.Game.Runner;

namespace Ashbrand.Game.Targets;

/// <summary>A place at a ramp where something happens when the first blade comes by.</summary>
public abstract class RampTrigger : Component
{
    public Collider mCollider = null!;

    protected override void OnSensorBegan(in Contact contact)
    {
        if (!contact.IsCutter(out var cutter) || FliesByItself(cutter))
            return;
        mCollider.On = false;
        Fire();
    }

    static bool FliesByItself(Slicer cutter) =>
        cutter.isHelper || cutter.isCatapultBomb || cutter.isBouncyThrowKnife;

    protected abstract void Fire();
}
