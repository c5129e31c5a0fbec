/*
 * Gives read access to the helper gun's settings and holder.
 */
namespace Ashbrand.Game.Shooter;

public sealed partial class HelperGunController
{
    public GunSettings? GunSettings => gunSettings;
    public WeaponHolder? WeaponHolder => weaponHolder;
}
