using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>What offers promise on top to players who watch many advertisements.</summary>
public static partial class OfferStatic
{
    const string ConvertedKey = "Current_Converted_";

    static bool isModeDetermined;

    public static RewardedBasedOfferModeTypes CurrentRewardedBasedOfferType { get; private set; }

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

    /// <summary>Forge levels and money on top of an offer. The popup says so.</summary>
    public static void SetCommonOfferExtrasRoot(PopupOffer popup, int extrasStartLevel)
    {
        int level = GetRewardedBaseOfferLevel();
        if (
            CurrentRewardedBasedOfferType != RewardedBasedOfferModeTypes.AdjustRewards
            || level <= extrasStartLevel
            || popup.extrasContainer is not { } extras
        )
            return;
        int forge = ExtrasAt(level, OfferRemote.ForgeExtrasStartLevel, OfferRemote.ForgeExtras);
        int money = ExtrasAt(level, OfferRemote.MoneyExtrasStartLevel, OfferRemote.MoneyExtras);
        extras.extrasRoot?.Shown = forge > 0 || money > 0;
        string words = forge > 0 ? $"+{forge} Forge Level" : "";
        extras.extrasTextField?.Text = money > 0 ? $"{words}\n+{money}$" : words;
        popup.OnRewardedClaimedAction += () =>
        {
            if (forge > 0)
                ReactiveMessageHelper.Publish(new ForgeLevelsEarnedREvent(forge));
            if (money > 0)
                Singleton.Get<ScoreManager>()?.IncreaseScore(money);
        };
    }

    /// <summary>Beyond the last step it stays as it is there.</summary>
    static int ExtrasAt(int level, int firstLevel, RemoteLevels steps)
    {
        var amounts = steps.Value.ToList();
        return level < firstLevel || amounts.Count == 0
            ? 0
            : amounts[Math.Min(level, amounts.Count) - 1];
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
        int most = OfferRemote.RewardedBasedOfferMaxExtraOreCount;
        int count = Numbers.Round(Math.Min(most, level) * rate);
        if (count <= 0)
            return -1;
        extras.extrasRoot?.Shown = true;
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
}
