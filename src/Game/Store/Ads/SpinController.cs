using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>
/// The money of a run once more, as often as the swinging needle says at which the player stops it. It
/// belongs to an offer, whose advertisement pays.
/// </summary>
public sealed class SpinController : Component, IAdReward
{
    const string RewardName = "RW_Spin";
    const string ClaimedName = "RW_spin_claimed";

    /// <summary>Five bands of the same width.</summary>
    static readonly float[] multipliers = [1.5f, 2, 3, 2, 1.5f];

    public PopupOffer? offer;
    public Entity? root;

    /// <summary>The needle; degrees at the ends of its way.</summary>
    public Entity? rotateRoot;
    public float zRotateValueMax = 12;
    public float zRotateValueMin = -12;

    public Button? spinButton;
    public Button? skipButton;
    public Label? claimTextField;

    int _levelScore;

    /// <summary>Where the needle is: 0 at one end, 1 at the other.</summary>
    float _timer;
    bool _reverse;
    int shownAmount = -1;

    public bool CanSpin { get; private set; }
    public float CurrentMultiplier { get; private set; } = 1;

    /// <summary>What the needle promises now.</summary>
    int Amount => Numbers.Round(CurrentMultiplier * _levelScore);

    protected override void OnFirstFrame()
    {
        offer?.OnRewardedClaimedAction += OnReward;
        spinButton?.Clicked.Add(Close);
        skipButton?.Clicked.Add(Close);
        Build(Numbers.Round(Singleton.Get<ScoreManager>()?.TempLevelScore ?? 0));
    }

    /// <summary>The needle starts in the middle.</summary>
    public void Build(int levelScore)
    {
        root?.Shown = true;
        _levelScore = levelScore;
        _timer = .5f;
        CanSpin = true;
    }

    protected override void OnFrame()
    {
        if (!CanSpin)
            return;
        _timer += _reverse ? -Clock.Delta : Clock.Delta;
        if (_timer >= 1)
            _reverse = true;
        else if (_timer <= 0)
            _reverse = false;
        if (_timer is >= 0 and < 1)
            CurrentMultiplier = multipliers[(int)(_timer * multipliers.Length)];
        ShowAmount();
        ShowNeedle();
    }

    void ShowAmount()
    {
        if (claimTextField == null || shownAmount == Amount)
            return;
        shownAmount = Amount;
        claimTextField.Text = Numbers.Text(shownAmount);
    }

    void ShowNeedle()
    {
        if (rotateRoot == null)
            return;
        float angle = float.Lerp(zRotateValueMin, zRotateValueMax, Math.Clamp(_timer, 0, 1));
        rotateRoot.LocalAngles = rotateRoot.LocalAngles with { Z = angle };
    }

    /// <summary>Stops the needle where it is.</summary>
    public void Close() => CanSpin = false;

    /// <summary>Pays once.</summary>
    public void OnReward()
    {
        Close();
        int amount = Amount;
        _levelScore = 0;
        var scores = Singleton.Get<ScoreManager>();
        scores?.IncreaseScore(amount);
        Records.Core.Save();
        CoinSpawner.Instance?.IncreaseScoreWithCoinBurst(0);
        if (Records.Upgrade.HasSkipRewarded())
            Report("skip_it_used", ClaimedName);
        else
            PublisherEvents.VelmorEvent(ClaimedName);
        PublisherEvents.VelmorTransactionEvent(
            "Money",
            amount,
            Numbers.Round(scores?.GameScore.Value ?? 0),
            "Spin Reward"
        );
    }

    public void OnRewardFailed() => Refuse("rewarded_failed");

    public void OnRewardSkipped() => Refuse("rewarded_skipped");

    void Refuse(string key)
    {
        Report(key, RewardName);
        Close();
    }

    static void Report(string key, string name) =>
        PublisherEvents.VelmorEvent(key, VelmorParams.New().Set("name", name));

    public string GetRewardName() => RewardName;

    public float GetRewardAmount() => CurrentMultiplier;

    public RewardedAdCategoryTypes RewardedAdCategory() => RewardedAdCategoryTypes.Income;

    public RewardedAdSourceTypes RewardedAdSource() => RewardedAdSourceTypes.NormalLevel;
}
