using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Progression;

/// <summary>A blade that lasts longer. Nobody calls it.</summary>
public sealed class StartUpgradeButtonArmor : StartUpgradeButtonControllerBase
{
    /// <summary>A share of what it is worth.</summary>
    public float increasePercent = .25f;

    public override void ActivateBoost()
    {
        base.ActivateBoost();
        if (Singleton.Get<Player>()?.MeltedSword is not { } sword || !sword.IsAlive())
            return;
        sword.IncreaseSwordPartValue(SwordPartsType.Durability, increasePercent);
        sword.RefreshSword(smooth: false, ignoreElemental: false);
    }
}

/// <summary>Only what its listeners make of it. Nobody calls it.</summary>
public sealed class StartUpgradeButtonBoost : StartUpgradeButtonControllerBase;
