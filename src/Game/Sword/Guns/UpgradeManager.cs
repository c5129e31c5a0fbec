using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

/// <summary>Names of two upgrades that code knows.</summary>
public static class UpgradeKeys
{
    public const string FireRate = "FireRate";
    public const string BulletPower = "Bullet_Power";
}

/// <summary>
/// Knows every upgrade of the gun run by name, and writes its level down whenever it changes.
/// </summary>
public sealed class UpgradeManager : ManagerBase
{
    /// <summary>The shipped assets; the scene works on copies.</summary>
    public List<UpgradeData> upgradeList = [];

    readonly Dictionary<string, UpgradeData> upgrades = [];
    readonly Dictionary<string, UpgradeSave> saves = [];

    public override void Construct()
    {
        base.Construct();
        MakeSingleton<UpgradeManager>();
        foreach (var shipped in upgradeList)
        {
            var upgrade = shipped.Copy();
            upgrades.Add(upgrade.upgradeName, upgrade);
            upgrade.OnUpgrade += _ => Save(upgrade.upgradeName);
        }
    }

    /// <summary>What no upgrade has as its name stays in the file; of two equal names the first counts.</summary>
    public override void StartInitialization()
    {
        base.StartInitialization();
        foreach (var save in Records.Upgrade.UpgradeList)
        {
            if (save is not { UpgradeKey: { } key })
                continue;
            if (!saves.TryAdd(key, save))
                Log.Warning($"The upgrade {key} was saved twice; its first level counts.");
            else if (upgrades.TryGetValue(key, out var upgrade))
                upgrade.level = Math.Max(save.UpgradeLevel, 0);
        }
    }

    /// <summary>None for an unknown name.</summary>
    public UpgradeData? GetUpgradeData(string upgradeName) =>
        upgrades.GetValueOrDefault(upgradeName);

    public void Save(string upgradeName)
    {
        if (GetUpgradeData(upgradeName) is not { } upgrade)
            return;
        if (!saves.TryGetValue(upgradeName, out var save))
        {
            save = new UpgradeSave { UpgradeKey = upgradeName };
            saves.Add(upgradeName, save);
            Records.Upgrade.UpgradeList.Add(save);
        }
        else if (save.UpgradeLevel == upgrade.level)
            return;
        save.UpgradeLevel = upgrade.level;
        Records.Upgrade.Save();
    }
}
