/*
 * Checks the conditions of the remote groups against one snapshot of the player and writes the ids
 * of the matching categories into `settings.Segments`. The public `Set` fetches the groups and
 * guards the private one, which does the matching and logs each step.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.AdMediation;

/// <summary>
/// Tells the service which groups the player belongs to. The conditions come from afar: the parser knows
/// a few signs and these six words, and what it can't read is false.
/// </summary>
static class AdSegments
{
    const string Tag = "MEDIATION";
    const long MillisecondsInAMinute = 60_000;

    public static void Set(AdSettings settings)
    {
        // Without a core, or with a null list, there are no groups: that is logged and `settings`
        // stays untouched.
        var groups = QuendalCore.Instance?.OpenResponse.segment_config.segments ?? [];
        if (groups.Count == 0)
        {
            QuendalLog.Log(Tag, "Invalid segment configuration");
            return;
        }
        // A failure ends the whole loop, not just one group; groups written before it stay in
        // `settings`.
        try
        {
            Set(settings, groups);
        }
        catch (Exception failure)
        {
            QuendalLog.LogError(Tag, $"Error in segment targeting: {failure.Message}");
        }
    }

    static void Set(AdSettings settings, List<SegmentConfig.Segment> groups)
    {
        var player = Player();
        var parser = new ExpressionParser();
        bool isAnyAdded = false;
        foreach (var group in groups)
        {
            // An empty condition matches nobody and never reaches the parser. Every matching
            // category counts, not just the first, and `ToList` keeps the conditions from being
            // evaluated again for each use below.
            var matches = group
                .categories.Where(category =>
                    category.condition != ""
                    && parser.EvaluateExpression(player, category.condition)
                )
                .ToList();
            foreach (var match in matches)
                QuendalLog.Log(
                    Tag,
                    $"User matched category '{match.name}' (ID: {match.categoryId}) in segment "
                        + $"'{group.name}'"
                );
            // A group without a match gets no entry at all, rather than an empty list.
            if (matches.Count == 0)
                continue;
            List<int> ids = [.. matches.Select(match => match.categoryId)];
            settings.Segments[group.segmentId] = ids;
            isAnyAdded = true;
            QuendalLog.Log(
                Tag,
                $"Added segment '{group.name}' (ID: {group.segmentId}) with categories: "
                    + string.Join(", ", ids)
            );
        }
        QuendalLog.Log(
            Tag,
            isAnyAdded
                ? "Successfully set segment collection"
                : "No matching categories found for user in any segment group"
        );
    }

    /// <summary>
    /// The keys are the words that remote conditions use, so renaming one here makes those
    /// conditions unreadable.
    /// </summary>
    static Dictionary<string, object> Player()
    {
        var counters = MetaDataUtils.GetInstance();
        var worth = LtvManager.GetInstance();
        // `timespend` is turned from milliseconds into minutes: 120,000 becomes 2.
        return new()
        {
            ["isBuyer"] = worth.IsBuyer,
            ["level"] = counters.GetCurrentLevel(),
            ["totalInterstitialCount"] = counters.GetTotalInterstitialCount(),
            ["totalRewardedCount"] = counters.GetTotalRewardedCount(),
            ["timespend"] = (QuendalCore.Instance?.TimeSpend ?? 0) / MillisecondsInAMinute,
            ["ltv"] = worth.LifeTimeRevenue,
        };
    }
}
