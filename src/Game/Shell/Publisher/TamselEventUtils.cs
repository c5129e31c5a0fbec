/*
 * Sends tokens to the attribution service when the player reaches a fixed milestone or when a
 * condition given from outside holds. Views, revenue, levels and minutes go through SendMilestone,
 * dynamic events through Check, and both paths end in Send. Level reports also run the dynamic
 * check, and so do minute reports while a milestone is left. The unique tokens already sent and
 * the next minute milestone last in Preferences; the rest lives in one shared instance.
 */
namespace Ashbrand.Game.Shell;

/// <summary>
/// Tells the attribution service of milestones, and of what the backend describes by conditions.
/// </summary>
public sealed class TamselEventUtils
{
    public sealed class DynamicEvent
    {
        public string token = "";
        public string condition = "";

        /// <summary>Once an install.</summary>
        public bool unique;
    }

    const string Tag = "[TamselEventUtils]";
    /// <summary>
    /// Unique tokens joined by commas, so a token must not contain one.
    /// </summary>
    const string SentKey = "PQ_Sent_Tokens";
    /// <summary>
    /// An index into minuteMilestones, not a number of minutes.
    /// </summary>
    const string PlayTimeKey = "PQ_PlayTime_Counter_v2";

    static readonly int[] viewMilestones = [50, 25, 10];
    /// <summary>
    /// Must fall, as the first match wins: 7 dollars finds 5, but would find 1 in rising order.
    /// </summary>
    static readonly int[] revenueMilestones = [10, 5, 2, 1];
    static readonly int[] levelMilestones = [20, 50, 100, 200, 300, 500, 1000];
    /// <summary>
    /// Must rise, as the saved index walks it one place at a time.
    /// </summary>
    static readonly int[] minuteMilestones = [30, 60, 120, 210];
    static TamselEventUtils? instance;

    readonly HashSet<string> sentTokens =
    [
        .. Preferences.GetText(SentKey).Split(',', StringSplitOptions.RemoveEmptyEntries),
    ];
    readonly ExpressionParser parser = new();
    bool hasProcessedAppLaunch;
    bool isDisabledLogged;

    public static TamselEventUtils GetInstance() => instance ??= new TamselEventUtils();

    public List<DynamicEvent> DynamicEvents { get; set; } = [];

    public void SendInterstitialEvents() =>
        CountView(
            "INTERSTITIAL",
            MetaDataUtils.InterstitialCount,
            MetaDataUtils.SessionInterstitialCount
        );

    public void SendRewardedEvents() =>
        CountView("REWARDED", MetaDataUtils.RewardedCount, MetaDataUtils.SessionRewardedCount);

    /// <summary>The milestone is that of the views before this one.</summary>
    void CountView(string kind, string totalKey, string sessionKey)
    {
        var counters = MetaDataUtils.GetInstance();
        // Read before counting up: the eleventh view finds 10 here and sends the milestone for 10.
        int views = counters.Get(totalKey);
        counters.CountUp(totalKey);
        counters.CountUp(sessionKey);
        SendMilestone(kind, viewMilestones.Contains(views) ? views : null);
    }

    /// <summary>Of one impression, in dollars.</summary>
    public void SendRevenueEvents(double revenue)
    {
        int reached = Array.Find(revenueMilestones, milestone => revenue >= milestone);
        SendMilestone("REVENUE", reached > 0 ? reached : null);
    }

    public void SendLevelEvents(int currentLevel)
    {
        SendMilestone("LEVEL", levelMilestones.Contains(currentLevel) ? currentLevel : null);
        CheckDynamicEvents();
    }

    /// <summary>At most one milestone a call.</summary>
    public void SendTimeSpendEvents(int timeSpendInMinutes)
    {
        int next = Preferences.GetInt(PlayTimeKey);
        if (next < 0 || next >= minuteMilestones.Length)
            return;
        // With 130 minutes and index 0 this call sends only 30; the next two send 60 and 120.
        if (timeSpendInMinutes >= minuteMilestones[next])
        {
            SendMilestone("MINUTES", minuteMilestones[next]);
            Preferences.Set(PlayTimeKey, next + 1);
        }
        CheckDynamicEvents();
    }

    /// <summary>
    /// No milestone becomes an empty token, which Send only logs.
    /// </summary>
    static void SendMilestone(string kind, int? milestone) =>
        Send(milestone == null ? "" : PublisherSettings.Token($"{kind}_{milestone}"));

    static void Send(string token)
    {
        if (token == "")
            QuendalLog.Log(Tag, "Token is not filled, no condition is matched");
        else if (token.Contains("TEMP_VORLANE"))
            QuendalLog.LogError(
                Tag,
                "Token is not injected. Make sure you imported the vorlane correctly."
            );
        else
            Services.Attribution.Track(token);
    }

    public void CheckDynamicEvents()
    {
        if (QuendalCore.Instance is not { } core)
            return;
        if (!core.OpenResponse.internal_config.dynamic_events_enabled)
        {
            if (!isDisabledLogged)
                QuendalLog.Log(Tag, "Dynamic Events Disabled");
            isDisabledLogged = true;
            return;
        }
        if (DynamicEvents.Count == 0)
        {
            QuendalLog.Log(Tag, "No dynamic events to check");
            return;
        }
        var context = Context(core);
        // Set after the context is built, so newSession is true for all events of the first full
        // check and false from the next one on.
        hasProcessedAppLaunch = true;
        foreach (var dynamicEvent in DynamicEvents)
            Check(dynamicEvent, context);
    }

    void Check(DynamicEvent dynamicEvent, Dictionary<string, object> context)
    {
        if (dynamicEvent.unique && sentTokens.Contains(dynamicEvent.token))
            return;
        if (!parser.EvaluateExpression(context, dynamicEvent.condition))
            return;
        Send(dynamicEvent.token);
        if (!dynamicEvent.unique)
            return;
        // Stored and flushed at once, so that a restart doesn't send it again. An event that isn't
        // unique is sent at each check where its condition holds.
        sentTokens.Add(dynamicEvent.token);
        Preferences.Set(SentKey, string.Join(',', sentTokens));
        Preferences.Flush();
    }

    /// <summary>
    /// The keys are the names that conditions can use, so renaming one breaks the conditions
    /// written with it.
    /// </summary>
    Dictionary<string, object> Context(QuendalCore core)
    {
        var counters = MetaDataUtils.GetInstance();
        return new()
        {
            ["level"] = counters.GetCurrentLevel(),
            ["levelCompleteCount"] = counters.Get(MetaDataUtils.LevelCompleteCount),
            ["totalInterstitialCount"] = counters.GetTotalInterstitialCount(),
            ["totalRewardedCount"] = counters.GetTotalRewardedCount(),
            ["timespend"] = core.MinutesPlayed,
            ["ltv"] = LtvManager.GetInstance().LifeTimeRevenue,
            ["newSession"] = !hasProcessedAppLaunch,
        };
    }

    /// <summary>
    /// The next instance reads the sent tokens again, starts with no dynamic events and reports a
    /// new session.
    /// </summary>
    [OnReset]
    static void Clear() => instance = null;
}
