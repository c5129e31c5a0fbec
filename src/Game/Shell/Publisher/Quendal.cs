/*
 * Turns the game's calls into JSON records and hands them to the running QuendalCore, which sends
 * them. Events, transactions and advertisement reports all end in Queue. The level methods also
 * keep the counters of MetaDataUtils and tell the adapters; LevelCompleted relies on the start
 * time that LevelStarted has noted. QuendalStoreReview asks for a rating and lets one request run
 * at a time.
 */
using System.Text.Json.Nodes;

namespace Ashbrand.Game.Shell;

/// <summary>
/// The publisher's SDK as the game calls it. Reports are queued; without a running core they are
/// dropped with a note.
/// </summary>
public static class Quendal
{
    const float SecondsBeforeSoundReset = 3;

    /// <summary>
    /// The id of the level started last. Event falls back on it when the caller passes an empty id,
    /// as the advertisement events do.
    /// </summary>
    static string levelId = "";

    public static event Action<int>? OnLevelCompleted;

    public static void Init(bool isOldUser, bool gdprSupported)
    {
        QuendalLog.Log("QUENDAL", "Initializing SDK...");
        MetaDataUtils.GetInstance().BeginSession();
        QuendalCore.Instance?.Init(isOldUser, gdprSupported);
    }

    // ---- events ----

    public static void Event(string type, int level, Params? parameters, string originalLevelId) =>
        Event(type, level, parameters, originalLevelId, 0);

    /// <summary>
    /// Only LevelCompleted comes here with a levelTime; the public overload passes 0.
    /// </summary>
    static void Event(
        string type,
        int level,
        Params? parameters,
        string originalLevelId,
        long levelTime
    )
    {
        QuendalLog.Log("EVENT", $"Event: {type}, Level: {level}, Parameters: {parameters}");
        // Without a core or a host the lambda isn't run, so a dropped event builds no record.
        Queue(
            "/v3/event",
            record =>
                Describe(
                    record,
                    type,
                    level,
                    parameters,
                    originalLevelId == "" ? levelId : originalLevelId,
                    levelTime
                )
        );
    }

    static void Describe(
        JsonObject record,
        string type,
        int level,
        Params? parameters,
        string originalLevelId,
        long levelTime
    )
    {
        // Null counts as an empty set, so the record still gets all its places.
        parameters ??= Params.New();
        record["type"] = type;
        record["level"] = level;
        record["level_id"] = originalLevelId;
        record["level_time"] = levelTime;
        record["ltv"] = LtvManager.GetInstance().LifeTimeRevenue;
        AddPairs(record, "string", parameters.Texts, "");
        AddPairs(record, "int", parameters.Ints, 0);
        AddPairs(record, "double", parameters.Doubles, 0);
        record["custom_data"] = parameters.CustomData;
        record["user_state"] = "";
    }

    /// <summary>The backend expects all eight places of each kind.</summary>
    static void AddPairs<T>(
        JsonObject record,
        string kind,
        OrderedDictionary<string, T> values,
        T nothing
    )
    {
        for (int i = 0; i < Params.Most; i++)
        {
            // Places beyond the last value get an empty key and the given nothing, so each record
            // has the same fields. With the single int "result" of 1, key_int1 is "result" and
            // value_int1 is 1, while key_int2 to key_int8 are empty and their values 0.
            var (key, value) = i < values.Count ? values.GetAt(i) : new("", nothing);
            record[$"key_{kind}{i + 1}"] = key;
            record[$"value_{kind}{i + 1}"] = JsonValue.Create(value);
        }
    }

    static void Queue(string path, Action<JsonObject> describe)
    {
        if (QuendalCore.Instance is { } core)
            core.AddToQueue(path, describe);
        else
            Log.Note("The publisher's SDK wasn't set up in the first scene.");
    }

    /// <summary>
    /// Doesn't go through Describe, so neither the parameter places nor the fallback level id are
    /// added here.
    /// </summary>
    public static void Transaction(
        string type,
        int level,
        long amount,
        long finalAmount,
        string source
    ) =>
        Queue(
            "/v3/transaction",
            record =>
            {
                record["type"] = type;
                record["amount"] = amount;
                record["final_amount"] = finalAmount;
                record["source"] = source;
                record["level"] = level;
            }
        );

    /// <summary>What an advertisement network called back; sent only when the backend asks for it.</summary>
    public static void AdEventV2(string type, string json)
    {
        QuendalLog.Log("AD", $"Event: {type}");
        // Either the open response or the remote configuration can switch these reports on.
        // Without a core the result is false before RemoteConfig is asked.
        bool isWanted =
            QuendalCore.Instance is { } core
            && (
                core.OpenResponse.ad_config.ad_callback_logs
                || RemoteConfig.GetInstance().GetBool("vorlane_ad_callback_logs_enabled", false)
            );
        // Describe is called directly and not through Event, so the empty level id stays empty
        // here and isn't replaced by levelId. The network's JSON travels unparsed in CustomData.
        if (isWanted)
            Queue(
                "/v3/ad_event",
                record =>
                    Describe(record, $"AdEvent_{type}", -1, new Params { CustomData = json }, "", 0)
            );
    }

    public static void InterstitialEvent(
        string eventType,
        int level,
        string source,
        string adId,
        int result,
        string mediationInfo
    ) =>
        AdEvent(
            eventType,
            level,
            Params.New().Set("ad_placement_source", source),
            adId,
            result,
            mediationInfo
        );

    public static void RewardedEvent(
        string eventType,
        int level,
        string category,
        string source,
        string item,
        string adId,
        int result,
        string mediationInfo
    ) =>
        AdEvent(
            eventType,
            level,
            Params
                .New()
                .Set("ad_placement_category", category)
                .Set("ad_placement_source", source)
                .Set("ad_placement_item", item),
            adId,
            result,
            mediationInfo
        );

    /// <summary>
    /// Adds the two values that both kinds of advertisement share; an adId of "a1" and a
    /// mediationInfo of "net" become "net|a1". The empty level id lets Event fill in the level
    /// started last.
    /// </summary>
    static void AdEvent(
        string type,
        int level,
        Params placement,
        string adId,
        int result,
        string mediationInfo
    ) =>
        Event(
            type,
            level,
            placement.Set("mediation_info", $"{mediationInfo}|{adId}").Set("result", result),
            ""
        );

    // ---- the level funnel ----

    public static void LevelStarted(int level, string originalLevelId, Params? parameters = null)
    {
        var counters = MetaDataUtils.GetInstance();
        LogLevelKeys("started_level", level, originalLevelId);
        // From here on, events without an id of their own are counted for this level.
        levelId = originalLevelId;
        // Stamps the start time that LevelCompleted subtracts later.
        MonitoringUtils.GetInstance().SetCurrentLevel(level, originalLevelId);
        counters.Set(MetaDataUtils.CurrentLevel, level);
        counters.CountUp(MetaDataUtils.LevelStartCount);
        counters.CountUp(MetaDataUtils.SessionLevelStartCount);
        counters.Set(MetaDataUtils.CurrentLevelId, originalLevelId);
        Event("level_started", level, parameters, originalLevelId);
        TellAdapters("level_start", level);
    }

    public static void LevelCompleted(int level, string originalLevelId, Params? parameters = null)
    {
        var counters = MetaDataUtils.GetInstance();
        LogLevelKeys("last_completed_level", level, originalLevelId);
        NoteEnd(level, originalLevelId, "SUCCESS");
        counters.CountUp(MetaDataUtils.LevelCompleteCount);
        counters.CountUp(MetaDataUtils.SessionLevelCompleteCount);
        // Comes from the record that MonitoringUtils keeps, so a level started before a restart is
        // still timed from its start. In milliseconds, a start at 1,000 and an end at 61,000
        // report 60,000.
        long started = MonitoringUtils.GetInstance().CurrentLevel.level_time;
        Event("level_completed", level, parameters, originalLevelId, Utils.Timestamp() - started);
        TellAdapters("level_complete", level);
        // Listeners run when the event is queued and the adapters are told; an exception from one
        // of them would skip only the review below.
        OnLevelCompleted?.Invoke(level);
        int reviewLevel = RemoteConfig
            .GetInstance()
            .GetInt("vorlane_rate_us_show_on_level_completed", -1);
        // The question follows just the level that the remote configuration names: 10 asks after
        // level 10 and not after 11. -1, which is also the default, turns it off.
        if (reviewLevel != -1 && reviewLevel == level)
            QuendalStoreReview.RequestReview();
    }

    public static void LevelFailed(int level, string originalLevelId, Params? parameters = null)
    {
        var counters = MetaDataUtils.GetInstance();
        LogLevelKeys("last_failed_level", level, originalLevelId);
        // Has to be worked out before NoteEnd writes LastLevel; afterwards the level would be
        // compared with itself and every failure would count as a repeated one. The first failure
        // counts because the counter is still 0, the next one when it is on the level that ended
        // last.
        bool isSameAgain =
            counters.Get(MetaDataUtils.SessionLevelRecurringFailCount) == 0
            || counters.Get(MetaDataUtils.LastLevel) == level;
        counters.CountUp(MetaDataUtils.SessionLevelFailCount);
        if (isSameAgain)
            counters.CountUp(MetaDataUtils.SessionLevelRecurringFailCount);
        NoteEnd(level, originalLevelId, "FAILED");
        Event("level_failed", level, parameters, originalLevelId);
        TellAdapters("level_failed", level);
    }

    /// <summary>
    /// LastLevel, written here for both endings, is what LevelFailed compares with the next time.
    /// </summary>
    static void NoteEnd(int level, string originalLevelId, string state)
    {
        var counters = MetaDataUtils.GetInstance();
        counters.Set(MetaDataUtils.LastLevel, level);
        counters.Set(MetaDataUtils.LastLevelState, state);
        counters.Set(MetaDataUtils.LastLevelId, originalLevelId);
    }

    static void LogLevelKeys(string key, int level, string originalLevelId)
    {
        QuendalLog.LogCustomKey(key, $"{level}");
        QuendalLog.LogCustomKey($"{key}_id", originalLevelId);
        QuendalLog.LogCustomKey(
            "total_level_completes",
            $"{MetaDataUtils.GetInstance().Get(MetaDataUtils.LevelCompleteCount)}"
        );
    }

    static void TellAdapters(string name, int level)
    {
        // Without a core the list is empty and nobody is told.
        foreach (var adapter in QuendalCore.Instance?.Adapters ?? [])
            adapter.OnLevelEvent(name, level);
    }

    // ---- views ----

    /// <summary>Starts a letter to the support; the ids help it to find the player.</summary>
    public static void ShowSupportView(string subject, string body)
    {
        // Without a core the three ids are left blank, and the letter is started all the same.
        var core = QuendalCore.Instance;
        Links.Write(
            PublisherSettings.SupportAddress,
            subject,
            $"{body}\n\nQuendal ID: {core?.UserId}\nIDFV: {core?.DeviceId}\nGame ID: {core?.GameID}"
        );
    }

    /// <summary>Terms and privacy, as far as the backend has named them.</summary>
    public static void ShowSettingsView()
    {
        QuendalLog.Log("QUENDAL", "ShowSettings - Using New Popup System");
        // Without a core the popup gets an empty record, whose texts are blank, and not null.
        var terms = QuendalCore.Instance?.OpenResponse.compliance.tos ?? new ComplianceRecord();
        SdkPopup.Show(SdkPopup.SettingsPath, terms, null);
    }

    /// <summary>A routine for whoever has shown an advertisement.</summary>
    public static IEnumerator<Wait?> ResetSoundWithDelay()
    {
        // Calling the method runs nothing yet: the iterator must be given to a runner, and the
        // sound is reset three seconds after that.
        yield return Wait.Seconds(SecondsBeforeSoundReset);
        Sound.Reset();
    }

    [OnReset]
    static void Clear()
    {
        // Both are static and would otherwise carry the last level id and old listeners past a
        // reset.
        levelId = "";
        OnLevelCompleted = null;
    }
}

public static class QuendalStoreReview
{
    /// <summary>
    /// True from the request until the question service calls back.
    /// </summary>
    static bool isRunning;

    /// <summary>Asks the player to rate the game, one question at a time.</summary>
    public static void RequestReview(Action<bool>? onResult = null)
    {
        if (isRunning)
        {
            // The caller of an ignored request hears nothing: its onResult isn't invoked.
            QuendalLog.Log("RATE-US", "Review request ignored, another request is already running");
            return;
        }
        isRunning = true;
        Services.Questions.Review(isShown =>
        {
            // Cleared before the caller is told, so that onResult may itself ask for another
            // review.
            isRunning = false;
            onResult?.Invoke(isShown);
        });
    }

    [OnReset]
    static void Clear() => isRunning = false;
}
