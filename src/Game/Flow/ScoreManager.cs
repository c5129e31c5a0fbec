using Ashbrand.Game.Shell;
using R3;

namespace Ashbrand.Game.Flow;

/// <summary>
/// The player's money. Every payout and every purchase goes through here; the texts watch the three
/// variables. What changes is written into the record at once, so that a check of prices and a save
/// of any other thing see the same money; the file follows soon.
/// </summary>
public sealed partial class ScoreManager : ManagerBase
{
    /// <summary>A crash or a power cut takes no more than what was earned in so many seconds.</summary>
    const float SecondsBetweenSaves = 2;

    /// <summary>Money to spend.</summary>
    public FloatVariable gameScore = new();

    /// <summary>All that was ever earned.</summary>
    public FloatVariable permanentScore = new();

    /// <summary>Earned in this level.</summary>
    public FloatVariable levelScore = new();

    bool isUnsaved;
    float nextSave;

    public Listeners OnScoreIncreased { get; } = new();
    public Listeners OnScoreDecreased { get; } = new();

    public FloatVariable GameScore => gameScore;

    /// <summary>Earned since the run began.</summary>
    public float TempLevelScore { get; private set; }

    /// <summary>Payers pay double while it is.</summary>
    public bool IsDoubleIncomeActive { get; private set; }

    public override void Construct() => MakeSingleton<ScoreManager>();

    public override void StartInitialization()
    {
        var core = Records.Core;
        SetScore(core.ActiveScore);
        // Old saves have money, but no sum of it yet.
        SetPermanentScore(
            core.ActivePermanentScore > 0 ? core.ActivePermanentScore : core.ActiveScore
        );
    }

    public override void EndInitialization()
    {
        ReactiveMessageHelper.OnEvent<OnSwordRunnerOpenedREvent>().Subscribe(_ => BeginRun());
        ReactiveMessageHelper.OnEvent<OnBattleAreaStartedREvent>().Subscribe(_ => BeginRun());
        // Who tries the gun's road again after a fall keeps his boost.
        ReactiveMessageHelper
            .OnEvent<OnShooterRunnerOpenedREvent>()
            .Subscribe(_ => ResetTempScore());
    }

    void BeginRun()
    {
        SetDoubleIncome(false);
        ResetTempScore();
    }

    protected override void OnFrame()
    {
        if (!isUnsaved || Clock.RealNow < nextSave)
            return;
        isUnsaved = false;
        nextSave = Clock.RealNow + SecondsBetweenSaves;
        Records.Core.Save();
    }

    protected override void OnSwitchedOff()
    {
        OnScoreIncreased.Clear();
        OnScoreDecreased.Clear();
    }

    public void IncreaseScore(float amount)
    {
        SetPermanentScore(permanentScore.Value + amount);
        levelScore.Value += amount;
        SetScore(gameScore.Value + amount);
        TempLevelScore += amount;
        OnScoreIncreased.Raise();
        ReactiveMessageHelper.Publish(new QuestEvent(QuestType.EarnedMoney, amount));
    }

    /// <summary>Who spends has checked that there is enough.</summary>
    public void DecreaseScore(float amount)
    {
        levelScore.Value -= amount;
        SetScore(gameScore.Value - amount);
        if (levelScore.Value < 0)
            levelScore.Value = 0;
        OnScoreDecreased.Raise();
    }

    public void SetScore(float value)
    {
        isUnsaved |= value != gameScore.Value;
        Records.Core.ActiveScore = value;
        gameScore.Value = value;
    }

    public void SetPermanentScore(float value)
    {
        Records.Core.ActivePermanentScore = value;
        permanentScore.Value = value;
    }

    public void ResetLevelScore() => levelScore.Value = 0;

    public void ResetTempScore() => TempLevelScore = 0;

    public void SetDoubleIncome(bool status) => IsDoubleIncomeActive = status;
}
