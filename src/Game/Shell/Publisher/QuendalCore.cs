/*
 * Keeps the install's identity, its play time and the current session for the publisher's SDK. The
 * first component created becomes `Instance` and loads the saved values; `Init` then starts its
 * two routines. Once `SdkIsReady` is set, focus changes drive the rest: `BeginSession` makes a
 * session and opens the queue, while `EndSession` adds the played time to `TimeSpend`, queues the
 * session's record and closes the queue. `Fill` and `Record` put the install's data into requests
 * and lean on the same session.
 */
using System.Text.Json.Nodes;

namespace Ashbrand.Game.Shell;

/// <summary>Hears what the SDK reports; the layer over the advertisement service is one.</summary>
public interface ISdkAdapter
{
    void OnLevelEvent(string name, int level);
}

/// <summary>
/// The core of the publisher's SDK: who this install is, the current session and what the backend
/// said at the start. It lives as long as the process. Other parts run their routines on it.
/// </summary>
public sealed partial class QuendalCore : Component
{
    public const string SdkVersion = "1.0.0";

    /// <summary>Keeps the milliseconds since 1970.</summary>
    public const string FirstOpenFile = "QUENDAL_FIRST_OPEN_TIME";

    const string DeviceIdKey = "QUENDAL_DEVICE_ID";
    const string FirstOpenTextFile = "FIRST_OPEN_TS";
    const string InstallTimeFile = "INSTALL_TIME_FOR_CV";
    const string TimeSpentFile = "Time_Spend";
    const long MillisecondsInADay = 86_400_000;

    readonly List<ISdkAdapter> adapters = [];
    SessionData? currentSession;
    int eventCount;
    /// <summary>
    /// Uptime at the last focus loss; 0 until there was one, so a first return is measured from the
    /// zero of the clock.
    /// </summary>
    float focusLostAt;

    public static QuendalCore? Instance { get; private set; }

    public string GameID => PublisherSettings.GameId;

    /// <summary>The key of every signature; it is never logged or shown.</summary>
    public string GameSecret => PublisherSettings.GameSecret;
    public string UserId { get; private set; } = "";
    public string DeviceId { get; private set; } = "";
    public string AdjustId => Services.Attribution.DeviceId;

    /// <summary>Milliseconds since 1970.</summary>
    public long FirstInstallTime { get; private set; }

    /// <summary>Milliseconds played before this session.</summary>
    public long TimeSpend { get; private set; }

    /// <summary>The empty one until the backend has answered.</summary>
    public OpenResponse OpenResponse { get; private set; } = new();
    public bool SdkIsReady { get; private set; }
    public IReadOnlyList<ISdkAdapter> Adapters => adapters;

    public int MinutesPlayed => (int)(TotalTimeSpent / 60_000);

    /// <summary>
    /// Adds the running session to the stored time: with 600,000 ms stored and a session begun
    /// 90,000 ms ago it gives 690,000, which `MinutesPlayed` cuts to 11. `EndSession` has to
    /// replace the session once it has stored this sum, or the same stretch would count twice.
    /// </summary>
    long TotalTimeSpent => TimeSpend + Utils.Timestamp() - GetCurrentSession().start_time;

    public event Action? OnInitialized;
    public event Action<bool, ComplianceRecord>? OnOpen;
    public event Action? OnRemoteConfigLoaded;

    protected override void OnCreated()
    {
        // A second core takes itself away before it touches the saved values, so the living one
        // keeps its session and adapters.
        if (Instance.IsAlive())
        {
            Remove();
            return;
        }
        Instance = this;
        Entity.Survive();
        DeviceId = Preferences.GetText(DeviceIdKey);
        if (DeviceId == "")
            Preferences.Set(DeviceIdKey, DeviceId = Guid.NewGuid().ToString());
        TimeSpend = Utils.ReadLongFromFile(TimeSpentFile, 0);
        FirstInstallTime = Utils.ReadLongFromFile(FirstOpenFile, 0);
    }

    public void Init(bool isOldUser, bool gdprSupported)
    {
        if (GameID == "" || GameSecret == "")
            QuendalLog.LogError(
                "QUENDAL INIT",
                "Game ID and Game Secret are not present, make sure you replace them with yours "
                    + "using Window -> Quendal -> Edit Settings"
            );
        Run(CheckHealth());
        Run(StartUp(isOldUser, gdprSupported));
    }

    public void AddAdapters(ISdkAdapter adapter)
    {
        QuendalLog.Log("Adapters", adapter.GetType().Name);
        adapters.Add(adapter);
    }

    public SessionData GetCurrentSession()
    {
        if (currentSession != null)
            return currentSession;
        QuendalLog.LogError("SESSION", "Current session was null when accessed");
        return currentSession = SessionData.CreateSessionData();
    }

    /// <summary>Whole days.</summary>
    public long DaysSinceFirstInstall() =>
        (Utils.Timestamp() - FirstInstallTime) / MillisecondsInADay;

    /// <summary>
    /// Days are cut to whole ones: 86,399,999 ms after the install is still day 0, below the
    /// default of 1; one millisecond later is day 1 and ends the period. A remote value of 0 leaves
    /// no such period.
    /// </summary>
    public bool CheckAdFreePeriod() =>
        DaysSinceFirstInstall() < RemoteConfig.GetInstance().GetInt("ad_free_days", 1);

    /// <summary>What a request says of this install.</summary>
    internal void Fill(BaseData data)
    {
        data.idfv = DeviceId;
        data.adid = AdjustId;
        data.user_id = data.quendal_id = UserId;
        data.consent_status = OpenResponse.consent_status;
        data.mirror_data = OpenResponse.mirror_data;
        data.first_install_time = data.install_time = FirstInstallTime;
        // Reads the field and not `GetCurrentSession`, which would log an error and make a
        // session. Without one the record's own `session_id` is used, so that has to be set before
        // this call.
        data.real_session_id = currentSession?.start_time ?? data.session_id;
        // Numbers the records 0, 1, 2 in the order they are filled; a new session doesn't start
        // the count again.
        data.order = eventCount++;
    }

    void NoteFirstOpen()
    {
        FirstInstallTime = Utils.Timestamp();
        Utils.SaveToFile(FirstOpenFile, $"{FirstInstallTime}");
        Utils.SaveToFile(FirstOpenTextFile, $"{Clock.Utc:o}");
        Utils.SaveToFile(InstallTimeFile, $"{FirstInstallTime}");
    }

    protected override void OnFocus(bool hasFocus)
    {
        if (!SdkIsReady)
            return;
        if (hasFocus)
            BeginSession();
        else
            EndSession();
    }

    void BeginSession()
    {
        currentSession = SessionData.CreateSessionData();
        QuendalLog.LogCustomKey("total_time_spent", $"{TimeSpend}");
        // A short break isn't counted: with an interval of 30, focus lost at 100 and regained at
        // 120 adds nothing, regained at 131 it adds one. The session object is new in both cases.
        if (Clock.Uptime - focusLostAt > OpenResponse.internal_config.focus_interval)
        {
            var counters = MetaDataUtils.GetInstance();
            counters.CountUp(MetaDataUtils.TotalSessionCount);
            QuendalLog.LogCustomKey(
                "current_session_count",
                $"{counters.Get(MetaDataUtils.TotalSessionCount)}"
            );
        }
        QuendalLog.Log("APP STATE", "Focus Gained");
        OpenQueue();
    }

    void EndSession()
    {
        QuendalLog.Log("APP STATE", "Focus Lost - Flow Start");
        focusLostAt = Clock.Uptime;
        // Has to come before `TimeSpend` changes: `MinutesPlayed` adds the running session to it
        // and would add it twice afterwards.
        TamselEventUtils.GetInstance().SendTimeSpendEvents(MinutesPlayed);
        TimeSpend = TotalTimeSpent;
        Utils.SaveToFile(TimeSpentFile, $"{TimeSpend}");
        var session = GetCurrentSession();
        session.end_time = Utils.Timestamp();
        AddToQueue("/v3/session", FieldJson.Write(session));
        AddToQueue("/v3/monitoring", _ => { });
        CloseQueue();
        // What goes on in the background belongs to no session of play.
        currentSession = SessionData.CreateSessionData();
        QuendalLog.Log("APP STATE", "Focus Lost Flow End");
    }

    /// <summary>The record of a request: this install, then what `describe` adds.</summary>
    string Record(Action<JsonObject> describe)
    {
        var data = new BaseData();
        data.FillBaseData(GetCurrentSession().start_time);
        // Written and parsed again so that `describe` gets an object whose fields it can add to or
        // replace.
        var record = JsonNode.Parse(FieldJson.Write(data))!.AsObject();
        describe(record);
        return record.ToJsonString();
    }

    [OnReset]
    static void Clear() => Instance = null;
}
