namespace Ashbrand.Game.Shooter;

/// <summary>Puts the helper gun of the player's level beside him.</summary>
public sealed class HelperGunBuilder : Component
{
    /// <summary>The shipped asset; its name finds the upgrade.</summary>
    public UpgradeData? helperGunDefaultData;

    /// <summary>Of the player's level; none when he has no helper.</summary>
    public void Initialize(out HelperGunController? controller) => controller = null;

    /// <summary>Of that level; -1 for the player's own.</summary>
    public void CollectableCreate(out HelperGunController? controller, int specificLevel) =>
        controller = null;
}
