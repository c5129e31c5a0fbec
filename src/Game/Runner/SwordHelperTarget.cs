using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// Something that the cannon aims at.
public sealed class SwordHelperTarget : Component, IVelmorObject
{
    public int InstanceID { get; set; }

    protected override void OnSwitchedOn()
    {
        InstanceID = Entity.Id;
        VelmorObjectHelper.AddObj(this);
    }

    protected override void OnSwitchedOff() => VelmorObjectHelper.RemoveObj(this);
}
