namespace Ashbrand.Game.Shooter;

/// <summary>How a gun shoots.</summary>
public sealed class GunSettings : DataAsset
{
    /// <summary>Seconds between two shots.</summary>
    public float FireRate => 1;
    public float BulletDamage => 1;
    public float BulletRange => 1;
    public float BulletSpeed => 1;
}
