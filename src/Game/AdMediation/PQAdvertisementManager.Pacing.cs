/*
 * Decides whether an interstitial may come now, by settings that InitInterstitialRules copies once
 * from AdMediationRemote. ShouldShowInterstitial takes the answer from CheckRules, reports it with
 * the figures behind it and returns it. The rules compare against the times and the level kept by
 * NoteInterstitialShown and NoteRewardedClosed; without those calls the spacing would not hold.
 * Before the settings are copied the answer is InterstitialDisabled.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.AdMediation;

/// <summary>Keeps interstitials apart: in time, in levels, and away from new players.</summary>
public sealed partial class PQAdvertisementManager
{
    public const string ShowLogicLevelBased = "level_based";

    /// <summary>Levels don't matter, but the first one waits for a while after the start.</summary>
    public const string ShowLogicIncremental = "incremental";
    public const string ShowLogicAll = "all";

    const string PacingTag = "INTERSTITIAL-RULES";

    readonly PlayTimeLock firstDelay = new();
    bool _rulesInitialized;

    // Seconds, and levels.
    int _interstitialDisplayInterval;
    /// <summary>
    /// The last level without interstitials, not the first with one.
    /// </summary>
    int _firstLevelToDisplay;
    int _levelFrequency;
    int _firstInterDisplayTimeAfterStart;
    /// <summary>
    /// "level_based" turns on the level rules, "incremental" the wait after the start, "all" both;
    /// with another value just the interval counts.
    /// </summary>
    string _interShowLogic = "";
    bool _isInterstitialEnabled;
    bool _rewardedResetsInterTimer;
    bool _rewardedResetsInterLevelFrequency;

    // Seconds since the start of the process; 0 before any.
    float _lastTimeAdDisplayed;
    float _lastTimeRewardedDisplayed;
    /// <summary>
    /// Begins at 0, so a frequency of 3 also holds back levels 1 and 2.
    /// </summary>
    int _lastLevelAdDisplayed;

    void InitInterstitialRules()
    {
        // A repeated call must not restart the first delay.
        if (_rulesInitialized)
            return;
        _rulesInitialized = true;
        QuendalLog.Log(PacingTag, "Initializing Interstitial Rules");
        _interstitialDisplayInterval = AdMediationRemote.Interval;
        _firstLevelToDisplay = AdMediationRemote.FirstLevel;
        _levelFrequency = AdMediationRemote.LevelFrequency;
        _interShowLogic = AdMediationRemote.ShowLogic;
        _firstInterDisplayTimeAfterStart = AdMediationRemote.FirstAfterStart;
        _isInterstitialEnabled = AdMediationRemote.InterstitialEnabled;
        _rewardedResetsInterTimer = AdMediationRemote.RewardedResetsTimer;
        _rewardedResetsInterLevelFrequency = AdMediationRemote.RewardedResetsLevels;
        firstDelay.Start(this, AdMediationRemote.FirstDelay);
    }

    public AdShowResult ShouldShowInterstitial()
    {
        var result = CheckRules();
        Quendal.Event("ads_interstitial_rule_check", CurrentLevel, Explain(result), "");
        return result;
    }

    /// <summary>
    /// The first refusal is the one reported: on an ad-free day with the timer still running the
    /// answer is AdFreePeriod.
    /// </summary>
    AdShowResult CheckRules()
    {
        if (!_isInterstitialEnabled)
            return AdShowResult.InterstitialDisabled;
        if (_isAdFreeDay)
            return AdShowResult.AdFreePeriod;
        if (firstDelay.IsLocked)
            return AdShowResult.FirstDelayLock;
        if (!IsTimerReady(Clock.Uptime))
            return AdShowResult.TimerCooldown;
        return _interShowLogic is ShowLogicLevelBased or ShowLogicAll
            ? CheckLevelRules()
            : AdShowResult.Allowed;
    }

    bool IsTimerReady(float realTimeSinceStartup)
    {
        // An interval of 0 also switches off the rest after a rewarded one and the wait after the
        // start.
        if (_interstitialDisplayInterval == 0)
            return true;
        // Stands before the case of no interstitial yet, so a rewarded one delays even the first.
        if (_rewardedResetsInterTimer && _lastTimeRewardedDisplayed > 0)
        {
            int rest = RestAfter(_lastTimeRewardedDisplayed);
            if (rest > 0)
                return Refuse($"TimerLock: Rewarded cooldown still in interval: {rest}");
        }
        // No interstitial so far, hence no interval to keep. With a wait of 60, the incremental
        // logic refuses at 45 seconds and allows at 60.
        if (_lastTimeAdDisplayed == 0)
            return _interShowLogic is not (ShowLogicIncremental or ShowLogicAll)
                || realTimeSinceStartup >= _firstInterDisplayTimeAfterStart;
        int wait = RestAfter(_lastTimeAdDisplayed);
        return wait <= 0 || Refuse($"TimerLock: Still in interval: {wait}");

        // The cast drops the fraction: interval 30, last at 100, now 110.5 leaves 19. With half a
        // second left it gives 0, which already allows.
        int RestAfter(float moment) =>
            (int)(_interstitialDisplayInterval - (realTimeSinceStartup - moment));

        static bool Refuse(string why)
        {
            QuendalLog.Log(PacingTag, why);
            return false;
        }
    }

    /// <summary>A figure below 0 switches its rule off.</summary>
    AdShowResult CheckLevelRules()
    {
        // With 5 here, level 5 is refused and level 6 passes.
        if (_firstLevelToDisplay >= 0 && CurrentLevel <= _firstLevelToDisplay)
            return AdShowResult.LevelNotReached;
        // Last shown at level 7 with a frequency of 3: level 9 is too near, level 10 is allowed.
        return _levelFrequency >= 0 && CurrentLevel - _lastLevelAdDisplayed < _levelFrequency
            ? AdShowResult.LevelFrequency
            : AdShowResult.Allowed;
    }

    /// <summary>The figures behind the answer.</summary>
    Params Explain(AdShowResult result)
    {
        var figures = Params
            .New()
            .Set("result", $"{result}")
            .Set("display_logic", _interShowLogic == "" ? "unknown" : _interShowLogic)
            .Set("level", CurrentLevel)
            .Set("time_since_start", (int)Clock.Uptime);
        // Only the figures of the rule that refused are added; Allowed sends the common ones.
        return result switch
        {
            AdShowResult.AdFreePeriod => AddFreeDays(figures),
            AdShowResult.TimerCooldown => figures
                .Set("time_since_last_ad", SecondsSince(_lastTimeAdDisplayed))
                .Set("time_since_last_rewarded", SecondsSince(_lastTimeRewardedDisplayed))
                .Set("display_interval", _interstitialDisplayInterval),
            AdShowResult.LevelNotReached => figures.Set(
                "first_level_to_display",
                _firstLevelToDisplay
            ),
            AdShowResult.LevelFrequency => figures
                .Set("level_frequency", _levelFrequency)
                .Set("levels_since_last_ad", CurrentLevel - _lastLevelAdDisplayed),
            AdShowResult.FirstDelayLock => figures.Set(
                "first_delay_remaining",
                firstDelay.Remaining
            ),
            AdShowResult.InterstitialDisabled => figures.Set(
                "vorlane_interstitial_enabled",
                _isInterstitialEnabled ? 1 : 0
            ),
            _ => figures,
        };
    }

    /// <summary>
    /// -1 says that there was none yet, which 0 would confuse with one just now.
    /// </summary>
    static int SecondsSince(float moment) => moment == 0 ? -1 : (int)(Clock.Uptime - moment);

    static Params AddFreeDays(Params figures) =>
        figures
            .Set("days_since_install", (int)(QuendalCore.Instance?.DaysSinceFirstInstall() ?? 0))
            .Set("ad_free_days", AdMediationRemote.AdFreeDays);

    void NoteInterstitialShown()
    {
        _lastTimeAdDisplayed = Clock.Uptime;
        _lastLevelAdDisplayed = CurrentLevel;
    }

    /// <summary>Who has just watched one by his own will gets a rest.</summary>
    void NoteRewardedClosed()
    {
        // The time is noted whatever the settings, since IsTimerReady checks its switch on
        // reading. The level's switch is checked here, because the field is shared with
        // interstitials and writing would lose their value.
        _lastTimeRewardedDisplayed = Clock.Uptime;
        if (_rewardedResetsInterLevelFrequency)
            _lastLevelAdDisplayed = CurrentLevel;
    }
}
