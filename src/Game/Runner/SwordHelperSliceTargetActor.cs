using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// The cannon's body, which pushes loose parts of targets over.
public sealed class SwordHelperSliceTargetActor : Component, IVelmorObject
{
    public int InstanceID { get; set; }

    protected override void OnSwitchedOn()
    {
        InstanceID = Entity.Id;
        VelmorObjectHelper.AddObj(this);
    }

    protected override void OnSwitchedOff() => VelmorObjectHelper.RemoveObj(this);
}
