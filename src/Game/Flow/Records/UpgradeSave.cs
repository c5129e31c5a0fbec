namespace Ashbrand.Game.Flow;

/// <summary>How far one upgrade is.</summary>
public sealed class UpgradeSave
{
    public string UpgradeKey = "";
    public int UpgradeLevel;
}
