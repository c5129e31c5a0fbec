/*
 * Names the SDK's stored counters and reads and writes them through Preferences. The object holds
 * no values itself, so each call sees what was stored last. CountUp raises one counter, and
 * BeginSession sets the session counters back while the totals run on.
 */
namespace Ashbrand.Game.Shell;

/// <summary>Counters of the SDK that outlive the process.</summary>
public sealed class MetaDataUtils
{
    /// <summary>
    /// The texts are the keys of data already stored on devices. Changing one, even its capitals,
    /// would start that value afresh.
    /// </summary>
    public const string CurrentLevel = "quendal_current_level";
    public const string CurrentLevelId = "quendal_current_level_id";
    public const string LevelStartCount = "quendal_level_start_count";
    public const string SessionLevelStartCount = "quendal_session_level_start_count";
    public const string LevelCompleteCount = "quendal_level_complete_count";
    public const string SessionLevelCompleteCount = "quendal_session_level_complete_count";
    public const string SessionLevelFailCount = "quendal_session_level_fail_count";
    public const string SessionLevelRecurringFailCount =
        "quendal_session_level_recurring_fail_count";
    public const string LastLevel = "quendal_last_level";
    public const string LastLevelState = "quendal_last_level_state";
    public const string LastLevelId = "quendal_last_level_id";
    public const string InterstitialCount = "quendal_PQ_Interstitial_watch_Counter";
    public const string SessionInterstitialCount = "quendal_session_PQ_Interstitial_watch_Counter";
    public const string RewardedCount = "quendal_PQ_rewarded_watch_Counter";
    public const string SessionRewardedCount = "quendal_session_PQ_rewarded_watch_Counter";
    public const string TotalSessionCount = "quendal_total_session_count";

    /// <summary>
    /// Needs no reset, since it has no fields of its own that could go stale.
    /// </summary>
    static readonly MetaDataUtils instance = new();

    public static MetaDataUtils GetInstance() => instance;

    public int GetCurrentLevel() => Get(CurrentLevel);

    public int GetTotalInterstitialCount() => Get(InterstitialCount);

    public int GetTotalRewardedCount() => Get(RewardedCount);

    public int Get(string key) => Preferences.GetInt(key);

    /// <summary>
    /// Writes without a Flush, which is left to the caller.
    /// </summary>
    public void Set(string key, int value) => Preferences.Set(key, value);

    /// <summary>
    /// For values kept as text. Get reads ints only, so text has to be read back through
    /// Preferences.
    /// </summary>
    public void Set(string key, string value) => Preferences.Set(key, value);

    /// <summary>
    /// Reads, adds one and writes back: a stored 4 becomes 5. Two overlapping calls could count
    /// only once.
    /// </summary>
    public void CountUp(string key) => Set(key, Get(key) + 1);

    /// <summary>What counts one session begins again with the process.</summary>
    public void BeginSession()
    {
        // Lists the session counters by hand. A new session key has to be added here, or it would
        // carry on from the last session. Call this before the session's first count, since it
        // wipes whatever was counted earlier.
        foreach (
            string key in (ReadOnlySpan<string>)
                [
                    SessionLevelStartCount,
                    SessionLevelCompleteCount,
                    SessionLevelFailCount,
                    SessionLevelRecurringFailCount,
                    SessionInterstitialCount,
                    SessionRewardedCount,
                ]
        )
            Set(key, 0);
    }
}
