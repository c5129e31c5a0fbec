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

    /// <summary>A day of the month.</summary>
    public int LastDailySkipRewardedDay;
    public int LastIAPOreMergeOfferLevel;

    public bool HasSkipRewarded() => LimitlessSkipRewarded || SkipRewardedCount > 0;
}
