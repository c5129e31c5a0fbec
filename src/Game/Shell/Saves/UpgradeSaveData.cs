using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Game.Shell;

/// What was bought and unlocked beside the sword itself.
public sealed class UpgradeSaveData : BaseSaveData
{
    public List<UpgradeSave> UpgradeList = [];
    public List<string> StartUpgradeSaveDataList = [];
    public int ForgeLevel;
    public int ForgeExp;
    public bool IsShooterUnlocked;
    public bool IsAxeUnlocked;

    /// Which offers were shown at which level.
    public List<IntToString> PresentOfferShownList = [];

    public bool SwordHelperActivate = true;

    /// -1 while none is owned.
    public int SwordHelperLevel = -1;
    public int SwordHelperBulletLevel;
    public int ClaimedEpicSwordCount;

    /// Tokens that stand for a watched advertisement.
    public int SkipRewardedCount;
    public bool LimitlessSkipRewarded;
    public bool SkipRewardedDaily;

    /// A day of the month.
    public int LastDailySkipRewardedDay;
    public int LastIAPOreMergeOfferLevel;

    public bool HasSkipRewarded() => LimitlessSkipRewarded || SkipRewardedCount > 0;
}
