/*
 * Gives read access to the boss's hit count and its gun's holder.
 */
namespace Ashbrand.Game.Shooter;

public sealed partial class ShooterBossController
{
    public int HitCount => hitCount;
}

public sealed partial class ShooterBossGun
{
    public WeaponHolder? Holder => weaponHolder;
}
