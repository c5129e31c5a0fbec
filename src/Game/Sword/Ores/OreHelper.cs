using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Sword;

public static class OreHelper
{
    /// <summary>The lowest ore level that the player's progress has earned.</summary>
    public static int GetMinimumOreLevel()
    {
        int cap = SwordRemote.MaxPurchaseOreLevel;
        int step = SwordRemote.PurchaseOreLevelUpCount;
        int sectors = Records.Core.ActiveTotalSectorLevel;
        return Math.Min(cap, (step <= 0 ? 0 : sectors / step) + 1);
    }

    /// <summary>
    /// At the beginning of the run that it was melted for, with the sword or with the gun. Who closes the game
    /// before the run has the ore and not yet its weapon.
    /// </summary>
    public static void SpendSuperOre()
    {
        if (!SessionStatic.IsSuperOreEquipped || SessionStatic.IsSuperOreSpent)
            return;
        SessionStatic.IsSuperOreSpent = true;
        Records.Ore.ClaimedSuperOreCount = Math.Max(Records.Ore.ClaimedSuperOreCount - 1, 0);
        Records.Ore.Save();
    }
}
