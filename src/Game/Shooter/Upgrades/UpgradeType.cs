namespace Ashbrand.Game.Shooter;

/// <summary>What a gate changes.</summary>
public enum UpgradeType
{
    Ammo = 0,
    Range = 1,
    Rate = 2,
    Power = 3,
    Width = 4,
}
