using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// Marks a collider that cuts, and says what kind of cutter it is.
public class Slicer : Component, IVelmorObject
{
    public bool isPlayer;
    public bool isHelper;
    public SwordBullet? swordBullet;

    public bool IsHelper => isHelper;

    public int InstanceID { get; set; }

    /// Its hits count for the clone sword.
    public bool IsClone { get; set; }

    protected override void OnSwitchedOn()
    {
        InstanceID = Entity.Id;
        VelmorObjectHelper.AddObj(this);
    }

    protected override void OnSwitchedOff() => VelmorObjectHelper.RemoveObj(this);

    public SwordBullet? GetHelperBullet() => swordBullet;
}
