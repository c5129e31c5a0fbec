using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Shooter;

/// <summary>Knows every upgrade of the gun run by name and keeps its level.</summary>
public sealed class UpgradeManager : ManagerBase
{
    public List<UpgradeData> upgradeList = [];

    /// <summary>None for an unknown name.</summary>
    public UpgradeData? GetUpgradeData(string upgradeName) => null;
}
