using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Flow;

/// <summary>What was bought and unlocked beside the sword itself.</summary>
public sealed class UpgradeSaveData : BaseSaveData
{
    public List<UpgradeSave> UpgradeList = [];
    public List<string> StartUpgradeSaveDataList = [];
    public int ForgeLevel;
    public int ForgeExp;
    public bool IsShooterUnlocked;
    public bool IsAxeUnlocked;

    /// <summary>Which offers were shown at which level.</summary>
    public List<IntToString> PresentOfferShownList = [];

    public bool SwordHelperActivate = true;

    /// <summary>-1 while none is owned.</summary>
    public int SwordHelperLevel = -1;
    public int SwordHelperBulletLevel;
    public int ClaimedEpicSwordCount;

    /// <summary>Tokens that stand for a watched advertisement.</summary>
    public int SkipRewardedCount;
    public bool LimitlessSkipRewarded;
    public bool SkipRewardedDaily;

    /// <summary>A day of the month, and all that older games know.</summary>
    public int LastDailySkipRewardedDay;
    public int LastIAPOreMergeOfferLevel;

    /// <summary>Every day that had its grant, as 20260131, in the order in which they came.</summary>
    public List<int> DailySkipRewardedDays = [];

    public bool HasSkipRewarded() => LimitlessSkipRewarded || SkipRewardedCount > 0;

    /// <summary>
    /// True once for each day of the calendar, however often the clock is set to it. Going back to a day brings
    /// nothing; from the next one on it counts again.
    /// </summary>
    public bool TakeDailySkipRewarded(DateTime now)
    {
        int day = now.Year * 10_000 + now.Month * 100 + now.Day;
        if (DailySkipRewardedDays.Contains(day))
            return false;
        bool isLater =
            DailySkipRewardedDays.Count == 0
                ? LastDailySkipRewardedDay != now.Day
                : DailySkipRewardedDays[^1] < day;
        DailySkipRewardedDays.Add(day);
        LastDailySkipRewardedDay = now.Day;
        return isLater;
    }
}
