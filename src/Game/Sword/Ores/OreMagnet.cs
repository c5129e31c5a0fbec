/*
 * A timer that runs between `Begin` and `End` counts the low loose ores and opens, relabels or
 * closes one popup to match. Claiming it runs `Magnet`, which leaves each merge, with its change
 * to the record, to `board.MergeOres`. `CheckMagnet` sets `highestMagnetLevel`, which both the
 * text and the claim read.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Sword;

/// <summary>
/// Offers to merge what lies about, when there is much of it. Stands beside the `OreController`.
/// </summary>
public sealed class OreMagnet : Component
{
    const float CheckSeconds = 3;
    const float ShowDelay = 1;
    const int MostMerges = 120;

    /// <summary>How far above the lowest ore it looks for a pair.</summary>
    const int MostLevels = 20;

    /// <summary>It leaves the best ores to the player.</summary>
    const int SparedLevels = 2;

    public PopupDataOffer? magnetMiniOfferData;

    OreController board = null!;
    PopupOffer? magnetOffer;
    string magnetDescription = "";
    int highestMagnetLevel;
    int describedLevel;

    protected override void OnCreated() => board = Get<OreController>()!;

    /// <summary>Looks at the board every few seconds until `End`.</summary>
    public void Begin()
    {
        // Cancelled first, so that opening the board twice doesn't leave two timers.
        Cancel(CheckMagnet);
        Every(CheckSeconds, CheckSeconds, CheckMagnet);
    }

    public void End()
    {
        Cancel(CheckMagnet);
        CloseMagnetOffer();
    }

    public void CheckMagnet()
    {
        if (!SwordRemote.EnableMagnetOffer)
            return;
        int highest = OreController.HighestLevel();
        // The capped level bounds what is counted, promised and merged. With 10 here, loose ores
        // below 8 are counted, pairs up to 8 are merged, and the text names 9, the best that two
        // 8s can give.
        highestMagnetLevel = Math.Min(highest, SessionStatic.MaxSwordPartLevel);
        int wanted = SwordRemote.MagnetShowOreCount;
        bool isWorthIt =
            highest >= (SessionStatic.IsAxeProgressActive ? 1 : 4)
            && CountLooseBelow(highestMagnetLevel - SparedLevels) >= wanted;
        if (!isWorthIt)
        {
            CloseMagnetOffer();
            return;
        }
        ShowMagnetOffer();
    }

    int CountLooseBelow(int level)
    {
        int count = 0;
        foreach (var ore in board.SpawnedOreList)
            if (IsLoose(ore) && ore.oreLevel < level)
                count++;
        return count;
    }

    static bool IsLoose(OreBase ore) => !ore.isSuperOre && ore.SnappedOreSlot == null;

    public void ShowMagnetOffer()
    {
        if (magnetMiniOfferData == null)
            return;
        bool isOpen = magnetOffer.IsAlive();
        if (!isOpen)
            OpenMagnetOffer();
        if (isOpen && describedLevel == highestMagnetLevel)
            return;
        describedLevel = highestMagnetLevel;
        magnetOffer?.SetDescription(
            magnetDescription.Replace(StringReplacer.LevelIdentifier, $"{highestMagnetLevel - 1}")
        );
    }

    void OpenMagnetOffer()
    {
        magnetOffer = magnetMiniOfferData?.OpenPopup(Singleton.Get<MergeUI>()?.magnetRoot);
        if (magnetOffer is not { } popup)
            return;
        // Kept with its placeholder, because the shown text is overwritten and a later level has
        // to be filled in anew.
        magnetDescription = popup.GetDescription();
        popup.OnRewardedClaimedAction += () =>
        {
            Magnet(highestMagnetLevel - SparedLevels);
            CloseMagnetOffer();
        };
        Tween.Delay(
            ShowDelay,
            () =>
            {
                // The offer may have been closed during the delay. The captured `popup` is tested,
                // since the field may hold another by then.
                if (!popup.IsAlive())
                    return;
                popup.rewardedButton?.SetInteractable(true);
                popup.Entity.Shown = true;
            }
        );
    }

    public void CloseMagnetOffer()
    {
        if (magnetOffer.IsAlive())
            magnetOffer.ClosePopup();
        magnetOffer = null;
    }

    /// <summary>Merges loose pairs from the lowest level up.</summary>
    public void Magnet(int maxLevel)
    {
        // Goes up on a miss and never back, while the lowest level is read anew in each pass. With
        // levels 1, 2, 2 there is no pair at 1, so `extra` becomes 1 and the 2s make a 3. The loop
        // ends after 20 misses, or after 120 passes if `MergeOres` keeps merging or declines the
        // same pair.
        int extra = 0;
        for (int i = 0; i < MostMerges && extra < MostLevels; i++)
        {
            int level = LowestLevel() + extra;
            if (level <= maxLevel && FindPair(level) is var (first, second))
                board.MergeOres(first, second);
            else
                extra++;
        }
    }

    int LowestLevel()
    {
        // Ores in slots count too, so the search may start below the lowest loose one. Without
        // ores it starts at 0.
        int lowest = int.MaxValue;
        foreach (var ore in board.SpawnedOreList)
            if (!ore.isSuperOre)
                lowest = Math.Min(lowest, ore.oreLevel);
        return lowest == int.MaxValue ? 0 : lowest;
    }

    (OreBase, OreBase)? FindPair(int level)
    {
        OreBase? first = null;
        foreach (var ore in board.SpawnedOreList)
        {
            if (!IsLoose(ore) || ore.oreLevel != level)
                continue;
            if (first != null)
                return (first, ore);
            first = ore;
        }
        return null;
    }
}
