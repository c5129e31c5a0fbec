using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Flow;

/// <summary>
/// The ores that the player owns and the slots that they sit in. The order of the fields is that of
/// the file.
/// </summary>
public sealed partial class OreSaveData : BaseSaveData
{
    public List<OreSlotSave> EquippedOreSlots = [];
    public List<OreSlotSave> EquippedOreSlotsAxe = [];

    /// <summary>The level of every ore, equipped or loose, one entry each.</summary>
    public List<int> TotalEarnedOreSlotsByLevelList = [];
    public List<int> TotalEarnedOreSlotsByLevelListAxe = [];

    /// <summary>The price of the next ore; 0 before the first was bought.</summary>
    public int BuyOreAdditionalPrice;
    public int BuyOreAdditionalPriceAxe;

    /// <summary>The highest result of a merge that an offer was shown for.</summary>
    public int LastMergedOfferLevel;
    public int LastMergedOfferLevelAxe;

    /// <summary>How many ores were bought.</summary>
    public int OreBuyButtonClickedLevel;
    public int OreBuyButtonClickedLevelAxe;
    public int ElementalLevel;
    public int ImplantLevel;

    /// <summary>What the buy button gives; no ore stays below it.</summary>
    public int MinimumOreLevel;
    public int MinimumOreLevelAxe;

    /// <summary>The minimum was taken from the player's progress once.</summary>
    public bool MinimumOreLevelChecked;
    public bool MinimumOreLevelCheckedAxe;
    public int ClaimedSuperOreCount;

    /// <summary>One of the `SwordModeTypes`.</summary>
    public int LastPlayedSwordModeIndex;

    /// <summary>The buy button gives two.</summary>
    public bool IsDoubleOreActive;

    /// <summary>Of the last melt; empty before the first.</summary>
    public List<OreSlotSave> MeltedOreSlots = [];
    public List<OreSlotSave> MeltedOreSlotsAxe = [];

    /// <summary>The same for a few seconds; not saved.</summary>
    public bool IsRushActive { get; set; }

    public bool HasDoubleOre => IsDoubleOreActive || IsRushActive;

    // ---- the track that is being played ----

    public ref List<OreSlotSave> ActiveEquippedOreSlots =>
        ref SessionStatic.Active(ref EquippedOreSlots, ref EquippedOreSlotsAxe);

    public ref List<OreSlotSave> ActiveMeltedOreSlots =>
        ref SessionStatic.Active(ref MeltedOreSlots, ref MeltedOreSlotsAxe);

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

    /// <summary>
    /// Files can be edited: what no game has ever written would break the board or pay the player.
    /// </summary>
    public void DropNonsense()
    {
        DropNonsense(EquippedOreSlots);
        DropNonsense(EquippedOreSlotsAxe);
        DropNonsense(MeltedOreSlots);
        DropNonsense(MeltedOreSlotsAxe);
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

    /// <summary>The next melt is compared with this one.</summary>
    public void RememberMelt() =>
        ActiveMeltedOreSlots = [
            .. ActiveEquippedOreSlots.Select(slot => new OreSlotSave(
                slot.SlotIndex,
                slot.OreLevel
            )),
        ];

    /// <summary>Of the last weapon; null when there was none.</summary>
    public int? MeltedLevelOf(SwordPartsType part) =>
        ActiveMeltedOreSlots.Count == 0
            ? null
            : ActiveMeltedOreSlots.Find(slot => slot.SlotIndex == (int)part)?.OreLevel ?? 0;

    /// <summary>A slot that was used before moves to the end.</summary>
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
}

public sealed class OreSlotSave
{
    /// <summary>One of the `SwordPartsType`s.</summary>
    public int SlotIndex;

    /// <summary>0 is an empty slot.</summary>
    public int OreLevel;

    public OreSlotSave() { }

    public OreSlotSave(int slotIndex, int oreLevel)
    {
        SlotIndex = slotIndex;
        OreLevel = oreLevel;
    }
}
