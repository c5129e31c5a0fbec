namespace Ashbrand.Game.Shooter;

/// How far one upgrade is.
public sealed class UpgradeSave
{
    public string UpgradeKey = "";
    public int UpgradeLevel;
}
