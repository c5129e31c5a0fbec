using System.Globalization;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Flow;

/// <summary>What was bought and unlocked beside the sword itself.</summary>
public sealed class UpgradeSaveData : BaseSaveData
{
    /// <summary>
    /// Every day that had its grant, as 20260131, in the order in which they came. A preference, because the
    /// file of this record has its fixed fields.
    /// </summary>
    const string GrantedDays = "DailySkipRewardedDays";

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

    public bool HasSkipRewarded() => LimitlessSkipRewarded || SkipRewardedCount > 0;

    /// <summary>
    /// True once for each day of the calendar, however often the clock is set to it. Going back to a day brings
    /// nothing; from the next one on it counts again.
    /// </summary>
    public bool TakeDailySkipRewarded(DateTime now)
    {
        string day = now.ToString("yyyyMMdd", CultureInfo.InvariantCulture);
        var days = Preferences.GetText(GrantedDays).Split(' ');
        if (days.Contains(day))
            return false;
        bool isLater =
            days[^1] == ""
                ? LastDailySkipRewardedDay != now.Day
                : string.CompareOrdinal(days[^1], day) < 0;
        Preferences.Set(GrantedDays, string.Join(' ', [.. days, day]).Trim());
        LastDailySkipRewardedDay = now.Day;
        return isLater;
    }
}
