using Ashbrand.Game.Presentation;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Shooter;

/// <summary>A gun that stands in a panel, in one skin.</summary>
public sealed class ThrowerWeaponShowroomController : Component
{
    public int level;
    public ThrowerWeaponBuilder? throwerWeaponBuilder;

    protected override void OnFirstFrame()
    {
        throwerWeaponBuilder?.Build();
        throwerWeaponBuilder?.ChangeAllPartMaterial(level);
        Entity.MoveToShowroom();
    }
}
