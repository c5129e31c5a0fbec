using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

/// The ores that the player owns and the slots that they sit in. The order of the fields is that of
/// the file.
public sealed class OreSaveData : BaseSaveData
{
    public List<OreSlotSave> EquippedOreSlots = [];
    public List<OreSlotSave> EquippedOreSlotsAxe = [];

    /// The level of every ore, equipped or loose, one entry each.
    public List<int> TotalEarnedOreSlotsByLevelList = [];
    public List<int> TotalEarnedOreSlotsByLevelListAxe = [];

    /// The price of the next ore; 0 before the first was bought.
    public int BuyOreAdditionalPrice;
    public int BuyOreAdditionalPriceAxe;

    /// The highest result of a merge that an offer was shown for.
    public int LastMergedOfferLevel;
    public int LastMergedOfferLevelAxe;

    /// How many ores were bought.
    public int OreBuyButtonClickedLevel;
    public int OreBuyButtonClickedLevelAxe;
    public int ElementalLevel;
    public int ImplantLevel;

    /// What the buy button gives; no ore stays below it.
    public int MinimumOreLevel;
    public int MinimumOreLevelAxe;

    /// The minimum was taken from the player's progress once.
    public bool MinimumOreLevelChecked;
    public bool MinimumOreLevelCheckedAxe;
    public int ClaimedSuperOreCount;

    /// One of the `SwordModeTypes`.
    public int LastPlayedSwordModeIndex;

    /// The buy button gives two.
    public bool IsDoubleOreActive;

    // ---- the track that is being played ----

    public ref List<OreSlotSave> ActiveEquippedOreSlots =>
        ref SessionStatic.Active(ref EquippedOreSlots, ref EquippedOreSlotsAxe);

    public ref List<int> ActiveTotalEarnedOreSlotsByLevelList =>
        ref SessionStatic.Active(
            ref TotalEarnedOreSlotsByLevelList,
            ref TotalEarnedOreSlotsByLevelListAxe
        );

    public ref int ActiveBuyOreAdditionalPrice =>
        ref SessionStatic.Active(ref BuyOreAdditionalPrice, ref BuyOreAdditionalPriceAxe);

    public ref int ActiveOreBuyButtonClickedLevel =>
        ref SessionStatic.Active(ref OreBuyButtonClickedLevel, ref OreBuyButtonClickedLevelAxe);

    public ref int ActiveMinimumOreLevel =>
        ref SessionStatic.Active(ref MinimumOreLevel, ref MinimumOreLevelAxe);

    public ref bool ActiveMinimumOreLevelChecked =>
        ref SessionStatic.Active(ref MinimumOreLevelChecked, ref MinimumOreLevelCheckedAxe);

    public ref int ActiveLastMergedOfferLevel =>
        ref SessionStatic.Active(ref LastMergedOfferLevel, ref LastMergedOfferLevelAxe);

    /// Files can be edited: what no game has ever written would break the board or pay the player.
    public void DropNonsense()
    {
        DropNonsense(EquippedOreSlots);
        DropNonsense(EquippedOreSlotsAxe);
        TotalEarnedOreSlotsByLevelList.RemoveAll(level => level < 1);
        TotalEarnedOreSlotsByLevelListAxe.RemoveAll(level => level < 1);
        BuyOreAdditionalPrice = Math.Max(BuyOreAdditionalPrice, 0);
        BuyOreAdditionalPriceAxe = Math.Max(BuyOreAdditionalPriceAxe, 0);
        ClaimedSuperOreCount = Math.Clamp(ClaimedSuperOreCount, 0, SessionStatic.MaxSuperOreCount);
    }

    static void DropNonsense(List<OreSlotSave> slots) =>
        slots.RemoveAll(slot =>
            slot is null || !Enum.IsDefined((SwordPartsType)slot.SlotIndex) || slot.OreLevel < 0
        );

    // ---- none of these saves ----

    public OreSlotSave? GetOreSlotSave(SwordPartsType targetType) =>
        ActiveEquippedOreSlots.Find(slot => slot.SlotIndex == (int)targetType);

    /// A slot that was used before moves to the end.
    public void AddEquippedOreSlot(SwordPartsType partType, int level)
    {
        if (GetOreSlotSave(partType) is { } old)
            ActiveEquippedOreSlots.Remove(old);
        ActiveEquippedOreSlots.Add(new OreSlotSave((int)partType, level));
    }

    public void RemoveEquippedOreSlot(SwordPartsType partType)
    {
        if (GetOreSlotSave(partType) is { } slot)
            slot.OreLevel = 0;
        else
            ActiveEquippedOreSlots.Add(new OreSlotSave((int)partType, 0));
    }

    /// Starts the board of the current track anew.
    public void Reset()
    {
        ClaimedSuperOreCount = ImplantLevel = ElementalLevel = 0;
        ActiveMinimumOreLevel = ActiveLastMergedOfferLevel = 0;
        ActiveBuyOreAdditionalPrice = ActiveOreBuyButtonClickedLevel = 0;
        ActiveTotalEarnedOreSlotsByLevelList = [];
        ActiveEquippedOreSlots = [];
    }
}

public sealed class OreSlotSave
{
    /// One of the `SwordPartsType`s.
    public int SlotIndex;

    /// 0 is an empty slot.
    public int OreLevel;

    public OreSlotSave() { }

    public OreSlotSave(int slotIndex, int oreLevel)
    {
        SlotIndex = slotIndex;
        OreLevel = oreLevel;
    }
}

public static class OreHelper
{
    /// The lowest ore level that the player's progress has earned.
    public static int GetMinimumOreLevel()
    {
        int cap = PublisherExtension.GetRemoteInt(RemoteKeys.MaxPurchaseOreLevel, 18);
        int step = PublisherExtension.GetRemoteInt(RemoteKeys.PurchaseOreLevelUpCount, 6);
        int sectors = Singleton.Get<GameManager>()?.CoreSaveData.ActiveTotalSectorLevel ?? 0;
        return Math.Min(cap, (step <= 0 ? 0 : sectors / step) + 1);
    }
}
