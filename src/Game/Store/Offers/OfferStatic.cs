using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>What offers remember about this player.</summary>
public static class OfferStatic
{
    const string ConvertedKey = "Current_Converted_";

    static bool isModeDetermined;

    /// <summary>Which offers were shown at which level; the texts belong to the chains of offers.</summary>
    public static Dictionary<int, string> OfferShownDict { get; } = [];

    public static RewardedBasedOfferModeTypes CurrentRewardedBasedOfferType { get; private set; }

    public static void SetOfferShownDict()
    {
        OfferShownDict.Clear();
        foreach (var shown in Saved ?? [])
            OfferShownDict[shown.Key] = shown.Value;
    }

    /// <summary>Into the record; writing the file is up to the caller.</summary>
    public static void SaveOfferShowDict()
    {
        if (Saved is not { } saved)
            return;
        saved.Clear();
        foreach (var (level, names) in OfferShownDict)
            saved.Add(new IntToString { Key = level, Value = names });
    }

    static List<IntToString>? Saved =>
        Singleton.Get<GameManager>()?.UpgradeSaveData.PresentOfferShownList;

    /// <summary>Once a process.</summary>
    public static void DetermineRewardedBasedOfferMode()
    {
        if (isModeDetermined)
            return;
        isModeDetermined = true;
        int mode = OfferRemote.RewardedBaseOfferMode;
        CurrentRewardedBasedOfferType = Enum.IsDefined((RewardedBasedOfferModeTypes)mode)
            ? (RewardedBasedOfferModeTypes)mode
            : RewardedBasedOfferModeTypes.Default;
    }

    /// <summary>How many of the thresholds the player has reached by watching.</summary>
    public static int GetRewardedBaseOfferLevel()
    {
        int claimed = AdsStatic.GetTotalClaimedRewardedCount();
        int level = 0;
        foreach (int threshold in OfferRemote.RewardedBaseOfferRewardCounts.Value)
        {
            if (threshold > claimed)
                break;
            level++;
        }
        return level;
    }

    /// <summary>
    /// How many more of something players get who watch many advertisements, and -1 for all others. The
    /// popup says so.
    /// </summary>
    public static int SetDoubleOfferExtrasRoot(
        PopupOffer popup,
        float rate,
        string prefix,
        string suffix,
        int extrasStartLevel
    )
    {
        int level = GetRewardedBaseOfferLevel();
        bool hasExtras =
            CurrentRewardedBasedOfferType == RewardedBasedOfferModeTypes.AdjustRewards
            && level >= extrasStartLevel;
        if (!hasExtras || popup.extrasContainer is not { } extras)
            return -1;
        extras.extrasRoot?.Shown = true;
        int most = OfferRemote.RewardedBasedOfferMaxExtraOreCount;
        int count = Numbers.Round(Math.Min(most, level) * rate);
        if (count <= 0)
            return -1;
        extras.extrasTextField?.Text = $"{prefix}{count}{suffix}";
        return count;
    }

    /// <summary>
    /// What a thing gives now and what it will give. Players who watch many advertisements are promised
    /// more, and what they were promised with the last claim counts as what they have.
    /// </summary>
    public static float ConvertCompareValues(
        string id,
        float currentValue,
        ref float nextValue,
        PopupOffer? pop,
        float rate
    )
    {
        if (CurrentRewardedBasedOfferType != RewardedBasedOfferModeTypes.AdjustRewards)
            return currentValue;
        float boosted =
            nextValue + Numbers.Round(nextValue * (rate / 100 * GetRewardedBaseOfferLevel()));
        if (boosted <= currentValue)
            boosted = currentValue + 1;
        pop?.OnClaimedCommonAction += () => SetCurrentOfferValue(id, (int)boosted);
        int stored = ConvertCurrentOfferValue(id, (int)currentValue);
        nextValue = boosted;
        return boosted <= stored ? currentValue : stored;
    }

    public static int ConvertCurrentOfferValue(string id, int currentValue) =>
        Preferences.GetInt(ConvertedKey + id, currentValue);

    public static void SetCurrentOfferValue(string id, int newValue) =>
        Preferences.Set(ConvertedKey + id, newValue);

    [OnReset]
    static void Clear()
    {
        isModeDetermined = false;
        OfferShownDict.Clear();
        CurrentRewardedBasedOfferType = RewardedBasedOfferModeTypes.Default;
    }
}
