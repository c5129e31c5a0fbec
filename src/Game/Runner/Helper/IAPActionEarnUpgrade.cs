/*
 * Raises the helper's level by the count when the product is applied, and by a fixed number when
 * it is applied again to a record without a helper. Both go through Upgrade, which saves once
 * after its loop.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Runner;

/// <summary>Levels of the helper.</summary>
public sealed partial class IAPActionEarnUpgrade : IAPProductActionBase
{
    const int BoughtLevel = 3;

    /// <summary>What a save that lost its helper gets back.</summary>
    const int RestoredUpgrades = 6;

    public int count = 1;

    protected override string FailureEvent => "IAPActionEarnUpgrade cant";

    protected override void Apply() => Upgrade(count);

    protected override void ReApply()
    {
        if (Records.Upgrade.SwordHelperLevel <= 0)
            Upgrade(RestoredUpgrades);
    }

    static void Upgrade(int times)
    {
        // Outside the sword mode, or without a manager, the saved level is raised directly.
        var helper = GameModeHelper.IsCurrentGameMode(GameModesType.Sword)
            ? Singleton.Get<SwordHelperManager>()
            : null;
        for (int i = 0; i < times; i++)
            if (helper != null)
                helper.UpgradeHelper();
            else
                Records.Upgrade.SwordHelperLevel++;
        Records.Upgrade.Save();
    }

    public override bool IsAppliedBefore() => Records.Upgrade.SwordHelperLevel >= BoughtLevel;
}
