/*
 * Reads two stored counters from the preferences and adds them up on request, without keeping or
 * writing anything itself.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>How many advertisements this player has watched, or skipped with a token.</summary>
public static class AdsStatic
{
    const string WatchedKey = "WatchedRewardedCount";
    const string SkippedKey = "UsedSkipItCount";

    public static int GetWatchedRewardedCount() => Preferences.GetInt(WatchedKey);

    public static int GetUsedSkipItCount() => Preferences.GetInt(SkippedKey);

    public static int GetTotalClaimedRewardedCount()
    {
        // With 5 watched and 2 skipped the total is 7 while this switch is on, otherwise 5.
        bool countsSkipped = OfferRemote.EnableSkipItCountForTotalRewardedCount;
        return GetWatchedRewardedCount() + (countsSkipped ? GetUsedSkipItCount() : 0);
    }
}
