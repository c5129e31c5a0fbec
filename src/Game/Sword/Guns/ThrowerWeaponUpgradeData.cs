namespace Ashbrand.Game.Sword;

/// <summary>The five tracks of the gun. They keep their state between scenes until a run begins them.</summary>
public sealed partial class ThrowerWeaponUpgradeData : DataAsset
{
    public ThrowerWeaponUpgrade ammoUpgrade = new() { type = ThrowerWeaponPartType.Ammo };
    public ThrowerWeaponUpgrade rangeUpgrade = new() { type = ThrowerWeaponPartType.Range };
    public ThrowerWeaponUpgrade rateUpgrade = new() { type = ThrowerWeaponPartType.Rate };
    public ThrowerWeaponUpgrade powerUpgrade = new() { type = ThrowerWeaponPartType.Power };
    public ThrowerWeaponUpgrade widthUpgrade = new() { type = ThrowerWeaponPartType.Width };
}
