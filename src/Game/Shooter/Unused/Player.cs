/*
 * Opens some player data for reading and takes away the player's last pair of guns. CloseWeapon
 * asks the hand to close the pair, and only then lowers level and arm distance and shows the
 * weapons anew.
 */
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Shooter;

public sealed partial class PlayerData
{
    public bool HaveStore => haveStore;
    public CostumeObject? DefaultCostumeObject => defaultCostumeObject;
}

public sealed partial class PlayerManager
{
    public ThrowerWeaponUpgradeData? ThrowerWeaponUpgradeData => throwerWeaponUpgradeData;

    public void CloseWeapon()
    {
        if (!hand.IsReady || !hand.ClosePair(weaponLevel - 1))
            return;
        weaponLevel--;
        armDistance -= ArmWayOfAPair;
        ShowWeapons();
    }

    public void CloseText() { }
}

sealed partial class GunHand
{
    /// <summary>True when there is such a pair.</summary>
    public bool ClosePair(int pair)
    {
        int first = 2 * pair;
        // Checked before anything is switched off, so a pair is closed whole or not at all.
        if (first < 0 || holders.Count < first + 2)
            return false;
        holders[first].DisableWeapon();
        holders[first + 1].DisableWeapon();
        SpreadLanes(first + 1);
        return true;
    }
}
