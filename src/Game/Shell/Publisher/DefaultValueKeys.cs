/*
 * Gathers the fallback settings for levels, advertisements, bonus stages, battles and daily quests
 * as compile-time constants. It has no logic and reads nothing. The compiler copies each constant
 * into the code that uses it, so a changed number reaches another assembly only when that is built
 * again.
 */
namespace Ashbrand.Game.Shell;

/// <summary>What remote values are as long as nobody says otherwise.</summary>
public static class DefaultValueKeys
{
    public const int StoreReviewShowLevelNumber = 2;
    public const bool EnableInterAdOnNextLevelButtonClicked = true;
    public const bool EnableInterAdOnLevelCompleted = true;
    public const int InterAdStartLevelNumber = 3;
    public const bool EnableComManager = false;
    public const bool EnableSubscription = true;
    public const int CosmeticOfferFrequency = 3;
    /// <summary>
    /// Declared as float like its faster partner below, so both enter calculations with the same
    /// type. The slow value is a quarter of the normal one here, and a twelfth for the rotation
    /// pair.
    /// </summary>
    public const float VerticalCutAreaSlowSpeed = .5f;
    public const float VerticalCutAreaSpeed = 2;
    public const float VerticalRotationAreaSlowSpeed = .5f;
    public const float VerticalRotationAreaSpeed = 6;
    public const bool EnableLevelFailedFunnel = false;
    public const float SharpenerAreaSlowSpeed = .5f;
    public const float SharpenerAreaSpeed = 2;
    /// <summary>
    /// A factor of 1 leaves whatever it multiplies unchanged, and so does the one below.
    /// </summary>
    public const float BattleBossNormalAttackMultiplier = 1;
    public const float BattleBossSkillAttackMultiplier = 1;
    public const bool BonusTypeSwitch = true;
    public const float AlternativeBonusPlayerAdditionalSpeed = 30;
    public const int AlternativeBonusStartMaxWallCount = 15;
    public const float AlternativeBonusDistanceBetweenObjects = 15;
    public const float AlternativeBonusStartOffsetDistance = 15;
    public const int AlternativeBonusMoneyPerWallAmount = 10;
    public const int AlternativeBonusMoneyParticleCount = 10;
    public const float AlternativeBonusPlayerAdditionalSpeedPerWall = 5;
    public const float AlternativeBonusMaxPlayerAdditionalSpeed = 60;
    public const int AlternativeBonusSuccessWallMultiplierAmount = 5;
    public const float AlternativeBonusFinishPerkValue = 0;
    public const int AlternativeBonusPodiumReward = 1000;
    public const int AlternativeBonusWallIncreaseAmount = 8;
    public const int AlternativeBonusFinishPowerFirstUpgradeBonusAmount = 5;
    public const int AlternativeBonusDontIncreaseTheWallUntil = 2;
    public const int AlternativeBonusStartCount = 20;
    public const int AlternativeBonusWallIncreasePeriodCount = 3;
    public const bool ActivateShooterFunnel = true;
    /// <summary>
    /// Text, not a number: three values separated by commas, which a reader has to split before
    /// calculating.
    /// </summary>
    public const string SliceTargetExtraHealthOnRandomLevel = "5,3,1";
    /// <summary>
    /// Text as well, although it holds a single number.
    /// </summary>
    public const string UpgradeDoorGainRatioOnRandomLevel = "75";
    public const int SkyboxChangeLevelCount = 6;
    public const float ShooterSliceTargetHealthBalanceValue = 7;
    public const bool SwordHelperIsOpen = true;
    public const bool IsHealthFillerEnabled = true;
    public const bool EnableCosmeticPowers = false;
    public const bool EnableSwordLevelBased = true;
    public const int AxeUnlockForgeLevel = 100;
    /// <summary>
    /// Equal to the land level below, but the two are independent constants; changing one doesn't
    /// move the other.
    /// </summary>
    public const int DailyQuestStartLevel = 11;
    public const int DailyQuestLandLevel = 11;
    public const int DailyQuestStartDay = 1;
    /// <summary>
    /// An int, unlike the other Enable constants, which are bool. It can't be used as a condition
    /// without a comparison.
    /// </summary>
    public const int EnableDailyQuestMode = 0;
    public const bool EnableDaily = true;
    public const int AxeStartSector = 20;
}
