/*
 * Plays a whole visit at the forge as arithmetic on ore levels. `Work` takes the ores out of the
 * record into `free` and `slots`, lifts them to the minimum level, adds one for an advertisement
 * if he watches, then buys and arranges in turn until money or the limit ends it. `PutBack` writes
 * the result and saves. An instance keeps its ores and its purchases, so each visit needs a new
 * one.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;

namespace Ashbrand.Tools;

/// <summary>
/// Spends as `ForgePlayer` does, in the record and at once: whole lives need a thousand visits. The forge has to
/// be open.
/// </summary>
public sealed class QuickSmith(bool watches)
{
    const int MostBought = 40;

    /// <summary>The one who gains most comes first.</summary>
    static readonly SwordPartsType[] parts =
    [
        SwordPartsType.Power,
        SwordPartsType.Durability,
        SwordPartsType.Length,
        SwordPartsType.Width,
        SwordPartsType.Speed,
    ];

    /// <summary>
    /// Levels of the ores that are in no slot; equal levels may occur more than once.
    /// </summary>
    readonly List<int> free = [];
    /// <summary>
    /// Open slots only: 0 is an empty one, and a part without a key is still locked.
    /// </summary>
    readonly Dictionary<SwordPartsType, int> slots = [];

    static OreSaveData Saved => Records.Ore;
    static ScoreManager Money => Singleton.Get<ScoreManager>()!;
    static OreShop Shop => Singleton.Get<OreController>()!.Get<OreShop>()!;

    public int Bought { get; private set; }

    /// <summary>Levels of the sword's parts, the mean of all five.</summary>
    public static float MeanPart => parts.Sum(LevelOf) / (float)parts.Length;

    /// <summary>Of the ore for an advertisement, by what lay on the board when the forge opened.</summary>
    public static int OfferedLevel()
    {
        // The level has to be drawn before it is read, so each call changes the shop's offer.
        Shop.RandomizeRewardedLevel();
        return Shop.GetRewardedOreLevel();
    }

    static int LevelOf(SwordPartsType part) => Saved.GetOreSlotSave(part)?.OreLevel ?? 0;

    /// <summary>True when a part of the sword got better.</summary>
    public bool Work()
    {
        // Read from the record, as at the end of `Work`; the comparison therefore has to come
        // after `PutBack`.
        float before = MeanPart;
        TakeOut();
        int least = Saved.ActiveMinimumOreLevel = OreHelper.GetMinimumOreLevel();
        for (int i = 0; i < free.Count; i++)
            free[i] = Math.Max(free[i], least);
        // Empty slots stay 0, or the minimum would put an ore there that nobody owns.
        foreach (var part in slots.Keys)
            slots[part] = slots[part] == 0 ? 0 : Math.Max(slots[part], least);
        if (watches)
        {
            AdsStatic.IncreaseWatchedRewardedCount();
            free.Add(OfferedLevel());
        }
        Arrange();
        while (Bought < MostBought && Buy(least))
            Arrange();
        PutBack();
        return MeanPart > before;
    }

    void TakeOut()
    {
        free.AddRange(Saved.ActiveTotalEarnedOreSlotsByLevelList);
        var opens = Singleton.Get<MergeController>()!.oreSlotUnlockDict;
        // The saved list includes the ores in the slots, so each is removed from `free` or it
        // would count twice. A slot whose ore isn't in the list starts empty.
        foreach (var part in parts)
            if (opens.GetValueOrDefault(part) <= Records.Upgrade.ForgeLevel)
                slots[part] = free.Remove(LevelOf(part)) ? LevelOf(part) : 0;
    }

    void PutBack()
    {
        foreach (var (part, level) in slots)
            Saved.AddEquippedOreSlot(part, level);
        // The ores in the slots go back into the list too, as `TakeOut` expects.
        Saved.ActiveTotalEarnedOreSlotsByLevelList =
        [
            .. free,
            .. slots.Values.Where(level => level > 0),
        ];
        Records.SaveAll();
    }

    bool Buy(int level)
    {
        int price = Saved.ActiveBuyOreAdditionalPrice;
        // A saved price of 0 means the shop's starting price.
        price = price == 0 ? Shop.startPrice : price;
        if (!Shop.CanBuy(price))
            return false;
        Money.DecreaseScore(price);
        Shop.IncreaseCurrentButtonPrice();
        free.Add(level);
        Bought++;
        return true;
    }

    void Arrange()
    {
        // After any success it starts again with `Merge`. Free 1, 1, 2 and a Power of 2 become a
        // free 3, which `Fill` swaps for the 2. It ends because each step uses up a free ore or
        // raises a slot.
        while (Merge() || Improve() || Fill()) { }
    }

    /// <summary>
    /// Ores at the highest level are neither merged nor used to improve a slot, so no step goes
    /// beyond it.
    /// </summary>
    static bool CanRise(int level) => level < SessionStatic.MaxSwordPartLevel;

    bool Merge()
    {
        var pair = free.Where(CanRise).GroupBy(level => level).FirstOrDefault(it => it.Count() > 1);
        if (pair == null)
            return false;
        free.Remove(pair.Key);
        free.Remove(pair.Key);
        free.Add(pair.Key + 1);
        return true;
    }

    bool Improve()
    {
        // A free ore equal to the one in a slot is used up and lifts it by one.
        foreach (var part in parts)
            if (
                slots.TryGetValue(part, out int level)
                && level > 0
                && CanRise(level)
                && free.Remove(level)
            )
            {
                slots[part]++;
                return true;
            }
        return false;
    }

    /// <summary>The best one into the blade; a poorer one makes room for it.</summary>
    bool Fill()
    {
        // With no free ore this is 0, and no slot is lower than that.
        int best = free.DefaultIfEmpty().Max();
        // Takes the first lower slot in the order of `parts`, not the lowest: with Power 3,
        // Durability 2 and Length 0, a free 3 goes to Durability.
        foreach (var part in parts)
            if (slots.TryGetValue(part, out int level) && level < best)
            {
                free.Remove(best);
                if (level > 0)
                    free.Add(level);
                slots[part] = best;
                return true;
            }
        return false;
    }
}
