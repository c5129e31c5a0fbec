/*
 * Gives the save records access by track: properties that return references to the active field,
 * copies of level queues, a reset of the ore board and the cosmetic level of the weapon in play.
 */
namespace Ashbrand.Game.Flow;

public sealed partial class CoreSaveData
{
    public ref float ActiveLastLevelPrice =>
        ref SessionStatic.Active(ref LastLevelPrice, ref LastLevelPriceAxe);

    /// <summary>
    /// Being a reference, it can be raised in place, and the change lands in the field of the
    /// active track.
    /// </summary>
    public ref int ActiveBossSectorLevel =>
        ref SessionStatic.Active(ref BossSectorLevel, ref BossSectorLevelAxe);

    /// <summary>Keeps a copy; the caller's queue stays its own.</summary>
    public void SetPreviousLevelList(Queue<int> list) => PreviousLevelIndexList = new(list);

    public void SetPreviousLevelListForShooter(Queue<int> list) =>
        PreviousLevelIndexListForShooter = new(list);
}

public sealed partial class OreSaveData
{
    /// <summary>Starts the board of the current track anew.</summary>
    public void Reset()
    {
        ClaimedSuperOreCount = ImplantLevel = ElementalLevel = 0;
        ActiveMinimumOreLevel = ActiveLastMergedOfferLevel = 0;
        ActiveBuyOreAdditionalPrice = ActiveOreBuyButtonClickedLevel = 0;
        ActiveTotalEarnedOreSlotsByLevelList = [];
        ActiveEquippedOreSlots = [];
    }
}

public sealed partial class StoreSaveData
{
    public int GetUnlockedCosmeticLevel() =>
        IsShooting ? LastUnlockedCosmeticLevelShooter : LastUnlockedCosmeticLevel;
}
