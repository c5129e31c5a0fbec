using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Flow;

/// <summary>How far the player is. The order of the fields is that of the file.</summary>
public sealed partial class CoreSaveData : BaseSaveData
{
    /// <summary>Far beyond what anybody earns; every price still changes it.</summary>
    const float MostMoney = 1e15f;

    /// <summary>Counted from 0; shown as one more.</summary>
    public int LevelNumber;

    /// <summary>The next template of the level manager.</summary>
    public int LevelIndex;
    public bool IsRandom;

    /// <summary>Queues are not written.</summary>
    public Queue<int> PreviousLevelIndexList = new();

    /// <summary>Money to spend, then all that was ever earned.</summary>
    public float Score;
    public float ScoreAxe;
    public float PermanentScore;
    public float PermanentScoreAxe;
    public float LastLevelPrice;
    public float LastLevelPriceAxe;

    /// <summary>Levels of the runner, in all and by kind.</summary>
    public int TotalSectorLevel;
    public int SectorLevel;
    public int BonusSectorLevel;
    public int BossSectorLevel;
    public int BossLevel;
    public int HardnessLevel;
    public bool IsTutorialComplete;
    public int LastBossRetryCount;
    public int NoobTryCount;
    public bool IsPlayingRandomLevels;

    /// <summary>Names of the pick-ups that were claimed.</summary>
    public List<string> AdRewardSaveList = [];
    public bool RatingPopupShown2;
    public bool RatingPopupShown;
    public int LevelEndCompleteCount;

    /// <summary>The best distance and height of the finales.</summary>
    public float HighDistance;
    public float HighScoreHeight;
    public List<int> StartUpgradeFirstTimeClaimLevelList = [];
    public List<int> BattlePresentShownLevelList = [];

    /// <summary>The mode that the game returns to, `Sword` or `Shooter`.</summary>
    public int LastGameMode;
    public int LevelNumberForShooter;
    public int LevelIndexForShooter;
    public bool IsRandomForShooter;
    public Queue<int> PreviousLevelIndexListForShooter = new();
    public int ShooterHelperLevel;
    public int LastNewSwordHighScoreSwordIndex;
    public float LastNewHighScoreDistance;
    public int HorizontalHighScoreSegment;
    public int HorizontalHighScoreSegmentAxe;
    public int HorizontalHighScoreSegmentHolderIndex;
    public int HorizontalHighScoreSegmentHolderIndexAxe;
    public List<int> HighScoreOldSwordLevels = [];

    /// <summary>The axe's track of its own.</summary>
    public int LevelNumberAxe;
    public int LevelIndexAxe;
    public bool IsRandomAxe;
    public int TotalSectorLevelAxe;
    public int SectorLevelAxe;
    public int BonusSectorLevelAxe;

    /// <summary>Bosses that it has beaten.</summary>
    public int BossSectorLevelAxe;

    // ---- the track that is being played: read and written like the fields behind them ----

    public ref int ActiveLevelNumber =>
        ref SessionStatic.Active(ref LevelNumber, ref LevelNumberAxe);
    public ref int ActiveLevelIndex => ref SessionStatic.Active(ref LevelIndex, ref LevelIndexAxe);
    public ref bool ActiveIsRandom => ref SessionStatic.Active(ref IsRandom, ref IsRandomAxe);
    public ref float ActiveScore => ref SessionStatic.Active(ref Score, ref ScoreAxe);
    public ref float ActivePermanentScore =>
        ref SessionStatic.Active(ref PermanentScore, ref PermanentScoreAxe);
    public ref int ActiveTotalSectorLevel =>
        ref SessionStatic.Active(ref TotalSectorLevel, ref TotalSectorLevelAxe);
    public ref int ActiveSectorLevel =>
        ref SessionStatic.Active(ref SectorLevel, ref SectorLevelAxe);
    public ref int ActiveBonusSectorLevel =>
        ref SessionStatic.Active(ref BonusSectorLevel, ref BonusSectorLevelAxe);
    public ref int ActiveHorizontalHighScoreSegment =>
        ref SessionStatic.Active(ref HorizontalHighScoreSegment, ref HorizontalHighScoreSegmentAxe);
    public ref int ActiveHorizontalHighScoreSegmentHolderIndex =>
        ref SessionStatic.Active(
            ref HorizontalHighScoreSegmentHolderIndex,
            ref HorizontalHighScoreSegmentHolderIndexAxe
        );

    /// <summary>Otherwise a new axe would meet bosses that have grown with the sword.</summary>
    public ref int ActiveBossLevel =>
        ref SessionStatic.Active(ref BossLevel, ref BossSectorLevelAxe);

    /// <summary>Files can be edited, but nobody comes before the first level.</summary>
    public void DropNonsense()
    {
        AtLeast0(ref LevelNumber);
        AtLeast0(ref TotalSectorLevel);
        AtLeast0(ref SectorLevel);
        AtLeast0(ref BonusSectorLevel);
        AtLeast0(ref BossSectorLevel);
        AtLeast0(ref HorizontalHighScoreSegment);
        AtLeast0(ref HorizontalHighScoreSegmentHolderIndex);
        AtLeast0(ref LevelNumberAxe);
        AtLeast0(ref TotalSectorLevelAxe);
        AtLeast0(ref SectorLevelAxe);
        AtLeast0(ref BonusSectorLevelAxe);
        AtLeast0(ref BossSectorLevelAxe);
        AtLeast0(ref HorizontalHighScoreSegmentAxe);
        AtLeast0(ref HorizontalHighScoreSegmentHolderIndexAxe);
        Score = Money(Score);
        ScoreAxe = Money(ScoreAxe);
        PermanentScore = Money(PermanentScore);
        PermanentScoreAxe = Money(PermanentScoreAxe);
        AtLeast0(ref LastNewSwordHighScoreSwordIndex);
        AtLeast0(ref LevelIndex);
        AtLeast0(ref LevelIndexAxe);
        AtLeast0(ref LevelNumberForShooter);
        AtLeast0(ref LevelIndexForShooter);
        AtLeast0(ref LevelEndCompleteCount);
        HighDistance = float.IsFinite(HighDistance) ? MathF.Max(HighDistance, 0) : 0;
    }

    /// <summary>What is no number is nothing, and infinite money would be gone with the first purchase.</summary>
    static float Money(float amount) => float.IsNaN(amount) ? 0 : Math.Clamp(amount, 0, MostMoney);

    static void AtLeast0(ref int count) => count = Math.Max(count, 0);

    /// <summary>Old saves counted sectors only. True when there was something to catch up with.</summary>
    public bool CatchUpTotalSectorLevel()
    {
        if (ActiveSectorLevel <= 0 || ActiveTotalSectorLevel > 0)
            return false;
        ActiveTotalSectorLevel = ActiveLevelNumber = ActiveSectorLevel;
        return true;
    }
}
