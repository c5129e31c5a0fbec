/*
 * Keeps three running counts in Preferences, which AdsManager raises and then reads back to find
 * milestones.
 */
namespace Ashbrand.Game.Store;

/// <summary>How many advertisements this player has asked for, or skipped with a token.</summary>
public static class AdsStatic
{
    const string WatchedRewardedKey = "WatchedRewardedCount";
    const string WatchedInterKey = "WatchedInterCount";
    const string UsedSkipItKey = "UsedSkipItCount";

    public static int GetWatchedRewardedCount() => Preferences.GetInt(WatchedRewardedKey);

    public static int GetWatchedInterCount() => Preferences.GetInt(WatchedInterKey);

    public static int GetUsedSkipItCount() => Preferences.GetInt(UsedSkipItKey);

    /// <summary>
    /// Raised as soon as the advertisement is requested, before its outcome is known, and also for
    /// rewards granted in god mode.
    /// </summary>
    public static void IncreaseWatchedRewardedCount() => CountUp(WatchedRewardedKey);

    public static void IncreaseWatchedInterCount() => CountUp(WatchedInterKey);

    public static void IncreaseUsedSkipItCount() => CountUp(UsedSkipItKey);

    static void CountUp(string key) => Preferences.Set(key, Preferences.GetInt(key) + 1);

    /// <summary>
    /// A token raises only its own count, so nothing is added twice: 7 watched and 3 tokens give 10
    /// with the setting on, otherwise 7.
    /// </summary>
    public static int GetTotalClaimedRewardedCount() =>
        GetWatchedRewardedCount()
        + (OfferRemote.EnableSkipItCountForTotalRewardedCount ? GetUsedSkipItCount() : 0);
}
