namespace Ashbrand.Game.Sword;

/// <summary>The parts of the gun.</summary>
public enum ThrowerWeaponPartType
{
    Ammo = 0,
    Range = 1,
    Rate = 2,
    Power = 3,
    Width = 4,
    PowerMuzzle = 5,
}
