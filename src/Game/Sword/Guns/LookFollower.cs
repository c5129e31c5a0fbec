using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

/// <summary>Dresses something for the level of an upgrade, at once and with every change.</summary>
public sealed class LookFollower
{
    UpgradeData? upgrade;
    Action<int>? dress;

    public UpgradeData? Upgrade => upgrade;

    /// <summary>The shipped asset names the upgrade. Without its manager nothing is dressed.</summary>
    public void Begin(UpgradeData? shipped, Action<int> dress)
    {
        upgrade = Singleton.Get<UpgradeManager>()?.GetUpgradeData(shipped?.upgradeName ?? "");
        if (upgrade == null)
            return;
        this.dress = dress;
        dress(upgrade.level);
        upgrade.OnUpgrade += dress;
    }

    public void End() => upgrade?.OnUpgrade -= dress;
}
