/*
 * Holds the cosmetics worn in the game together with counters that exist twice, once for the
 * shooter mode and once for the other modes, with the offer counter reached through a getter and
 * setter that choose by the current mode.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Flow;

/// <summary>What the player wears. Each kind of item has a list of entries and a current one.</summary>
public sealed partial class StoreSaveData : BaseSaveData
{
    public List<string> CostumeList = [];
    public string CurrentCostume = "";
    public List<string> HandCostumeList = [];
    public string HandCurrentCostume = "";
    public List<string> AccessoryList = [];
    public string CurrentAccessory = "";
    public bool isHandGiven;
    public bool isFirstShooterWeaponGiven;
    public int LastUnlockedCosmeticLevel;
    public int LastUnlockedCosmeticLevelShooter;
    public int CosmeticOfferCounter;
    public int CosmeticOfferCounterShooter;

    static bool IsShooting => GameModeHelper.IsCurrentGameMode(GameModesType.Shooter);

    public int GetCosmeticOfferCounter() =>
        IsShooting ? CosmeticOfferCounterShooter : CosmeticOfferCounter;

    /// <summary>
    /// The conditional `ref` picks the field itself, so the assignment lands in the record. It
    /// changes memory only; `Save` has to follow.
    /// </summary>
    public void SetCosmeticOfferCounter(int level) =>
        (IsShooting ? ref CosmeticOfferCounterShooter : ref CosmeticOfferCounter) = level;
}
