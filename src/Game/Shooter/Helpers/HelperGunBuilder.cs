using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Shooter;

/// <summary>Puts helper guns beside the player.</summary>
public sealed class HelperGunBuilder : Component
{
    const int OwnLevel = -1;

    /// <summary>The shipped asset; its name finds the upgrade.</summary>
    public UpgradeData? helperGunDefaultData;
    public HelperGunData? helperGunData;

    /// <summary>Where they stand.</summary>
    public Entity? root;

    UpgradeData? upgrade;

    protected override void OnFrame()
    {
        if (Keys.WentDown("U"))
            UpgradeHelperGun();
    }

    /// <summary>The one that the player owns; none when he has none.</summary>
    public void Initialize(out HelperGunController? controller)
    {
        controller = null;
        upgrade = Singleton
            .Get<UpgradeManager>()
            ?.GetUpgradeData(helperGunDefaultData?.upgradeName ?? "");
        if (upgrade != null)
            controller = Create(upgrade.level);
    }

    /// <summary>Of that level; -1 for the player's own. Before the run it holds its fire.</summary>
    public void CollectableCreate(out HelperGunController? controller, int specificLevel)
    {
        int level = specificLevel == OwnLevel ? upgrade?.level ?? 0 : specificLevel;
        controller = Create(level);
        if (GameStateHandler.Instance?.CurrentState == GameState.Init)
            controller?.weaponHolder?.DisableFireBullet();
    }

    HelperGunController? Create(int level) =>
        helperGunData != null && helperGunData.GetTargetHelperGun(level, out var template)
            ? template.Copy(root)
            : null;

    /// <summary>The one that stands there stays.</summary>
    public void UpgradeHelperGun() => upgrade?.Upgrade();
}
