/*
 * Brings the SDK up in one routine, StartUp, and watches the backend's health in another,
 * CheckHealth. StartUp applies the remembered configuration, asks for the open response, lets
 * Accept choose between the new and the remembered one, and has Keep apply and save it. The queue
 * opens only after that, so reports made earlier wait in memory. A blocked player ends the routine
 * before that point.
 */
using System.Text.Json.Nodes;

namespace Ashbrand.Game.Shell;

/// <summary>
/// How the SDK starts: with what it remembers, then with what the backend says, and without either if
/// need be. The game always comes up.
/// </summary>
public sealed partial class QuendalCore
{
    const string RemoteConfigFile = "QUENDAL_REMOTE_CONFIG_DATA";
    const string OpenResponseFile = "CACHED_OPEN_RESPONSE";
    const string UserIdFile = "USER_DB_ID";
    const string NoConfiguration = """{"tag":"NO_TAG","data":{"keys":[],"values":[]}}""";
    const float LongestOpenWait = 10;
    /// <summary>
    /// In characters. Accept passes over a longer answer even when its status is 200.
    /// </summary>
    const int LongestText = 1_000_000;

    public sealed class HealthAnswer
    {
        /// <summary>Seconds until the next question.</summary>
        public int retry_period;
    }

    sealed class DynamicEventsAnswer
    {
        public List<TamselEventUtils.DynamicEvent> events = [];
    }

    /// <summary>
    /// In seconds; holds until the backend names another period in TakeHealth.
    /// </summary>
    float healthCheckRetryPeriod = 300;

    IEnumerator<Wait?> StartUp(bool isOldUser, bool gdprSupported)
    {
        // Comes before the request, so that the last known settings hold while the backend is
        // asked.
        ApplyRememberedConfiguration();
        currentSession = SessionData.CreateSessionData();
        var (cachedText, cached) = ReadRememberedResponse();
        SendVersions();

        GenericResponse<OpenResponse>? answer = null;
        bool isWaiting = true;
        float asked = Clock.Uptime;
        float askedInGame = Clock.RealNow;
        var network = new GenericNetworkManager<OpenResponse>();
        Run(
            network.PostWithResponse(
                Address("/v3/open"),
                Wrap(
                    Record(record =>
                    {
                        record["is_old_user"] = isOldUser;
                        record["gdpr_supported"] = gdprSupported;
                        // Tells the backend which response is remembered; Accept takes a 204 to
                        // mean that it still holds.
                        record["hash"] = cached?.hash ?? "";
                        record["tc_string"] = "";
                    })
                ),
                response =>
                {
                    answer = response;
                    isWaiting = false;
                },
                _ => isWaiting = false
            )
        );
        // Ends with either callback or after ten seconds. An answer that comes later still sets
        // the variable, but Accept has looked at it by then, so it changes nothing.
        while (isWaiting && Clock.RealNow - askedInGame < LongestOpenWait)
            yield return null;
        isWaiting = false;

        // Sets OpenResponse, which Keep and the checks below read, so it has to come before them.
        bool isOpen = Accept(answer, cachedText, cached, out string text);
        // Goes out only when the backend hasn't answered the open request. Both callbacks are
        // null, so nothing here waits for the result or uses it.
        if (!isOpen)
            Run(network.PostWithResponse(Address("/v4/user"), Wrap(Record(_ => { })), null, null));
        Keep(text);
        ReportOpen(isOpen, text, asked, askedInGame);

        if (OpenResponse.internal_config.reachability_check_enabled)
            yield return Wait.For(Run(WaitUntilOnline()));
        // Called for its effect: the first call ties the one manager to this response.
        QuendalComplianceManager.GetInstance(OpenResponse);
        if (OpenResponse.compliance.blocked.required)
        {
            // There is no way on from here.
            SdkPopup.Show(SdkPopup.BlockedPath, OpenResponse.compliance.blocked, null);
            // Leaves before OpenQueue and SdkIsReady, so OnOpen and OnInitialized aren't raised
            // here and the queue stays shut.
            yield break;
        }
        TellOpen();
        SendPreviousOfflineSession();
        if (OpenResponse.internal_config.dynamic_events_enabled)
            FetchDynamicEvents();
        // OnLateFrame needs both the open queue and SdkIsReady before it sends. OnInitialized
        // comes last, so its listeners find the SDK ready.
        OpenQueue();
        SdkIsReady = true;
        OnInitialized?.Invoke();
    }

    void ApplyRememberedConfiguration()
    {
        string configuration = Utils.ReadFromFile(RemoteConfigFile) ?? "";
        // Keep writes at least NoConfiguration, so after one start that got that far the text is
        // no longer empty.
        bool isFirst = configuration == "";
        RemoteConfig.GetInstance().SetFirstOpen(isFirst);
        if (isFirst)
            NoteFirstOpen();
        else
            RemoteConfig.GetInstance().Init(configuration);
        QuendalLog.SetLevel();
    }

    static (string Text, OpenResponse? Response) ReadRememberedResponse()
    {
        string text = Utils.ReadFromFile(OpenResponseFile) ?? "";
        // The text is handed on beside the parsed response, so that Keep can save it again as it
        // came. Empty text gives a null response.
        return (text, OpenResponse.Read(text));
    }

    static void SendVersions()
    {
        QuendalLog.LogCustomKey("sdk_version", SdkVersion);
        var versions = new JsonObject
        {
            ["sdk"] = SdkVersion,
            ["application"] = Device.Version,
            ["os"] = Device.System,
        };
        // Only queued at this point; it leaves once StartUp has opened the queue.
        Quendal.Event(
            "quendal_sdk_versions_info",
            -1,
            new Params { CustomData = versions.ToJsonString() },
            ""
        );
    }

    /// <summary>
    /// The new answer, else the remembered one, else none. True when the backend has spoken.
    /// </summary>
    bool Accept(
        GenericResponse<OpenResponse>? answer,
        string cachedText,
        OpenResponse? cached,
        out string text
    )
    {
        // A null answer, after a timeout or a failure, falls through to the remembered response
        // like a wrong status, missing data or too long a text.
        if (answer is { responseCode: 200, data: not null } && answer.Text.Length <= LongestText)
        {
            OpenResponse = answer.data;
            text = answer.Text;
            return true;
        }
        text = cachedText;
        // With nothing usable remembered, OpenResponse stays as it was.
        if (cached == null)
            return false;
        OpenResponse = cached;
        // A 204 counts as an answer and gives true with the remembered response. A 500 or no
        // answer uses the same response but returns false and is reported as a fallback.
        bool isUnchanged = answer?.responseCode == 204;
        Quendal.Event(
            isUnchanged ? "hashed_open_response" : "fallback_open_response",
            -1,
            null,
            ""
        );
        return isUnchanged;
    }

    /// <summary>Applies the response and remembers it as it came.</summary>
    void Keep(string text)
    {
        QuendalLog.Log("OPEN REQUEST", $"{text.Length} characters");
        // Empty would make the next start look like the first one to ApplyRememberedConfiguration,
        // so NoConfiguration is used and saved in its place.
        string configuration =
            OpenResponse.remote_config_json == ""
                ? NoConfiguration
                : OpenResponse.remote_config_json;
        RemoteConfig.GetInstance().Init(configuration);
        // Raised after Init, so that listeners read the new values.
        OnRemoteConfigLoaded?.Invoke();
        UserId = OpenResponse.user_id;
        Utils.SaveToFile(RemoteConfigFile, configuration);
        Utils.SaveToFile(UserIdFile, UserId);
        // Empty when neither the backend nor the file gave any text; then the file is left alone.
        if (text != "")
            Utils.SaveToFile(OpenResponseFile, text);
        QuendalLog.SetLevel();
    }

    /// <summary>
    /// The two durations are in milliseconds, so 1.5 seconds on the clock become 1500.
    /// is_using_remote_config is 1 for a new or confirmed response and -1 for a fallback or none.
    /// </summary>
    static void ReportOpen(bool isOpen, string text, float asked, float askedInGame) =>
        Quendal.Event(
            "open_request",
            -1,
            new Params { CustomData = text }
                .Set("real_duration", (double)(Clock.Uptime - asked) * 1000)
                .Set("game_duration", (double)(Clock.RealNow - askedInGame) * 1000)
                .Set("real_time_since_startup", (double)Clock.Uptime)
                .Set("is_using_remote_config", isOpen ? 1 : -1),
            ""
        );

    void TellOpen()
    {
        var compliance = OpenResponse.compliance;
        // A missing listener is only noted; the start goes on without an answer to the terms.
        if (OnOpen == null)
            QuendalLog.Log("QUENDAL INIT", "QuendalSDK onOpen event is not handled");
        OnOpen?.Invoke(compliance.tos.required, compliance.tos);
    }

    /// <summary>
    /// StartUp doesn't wait for the list. An answer without data empties it, while a failed request
    /// has no callback.
    /// </summary>
    void FetchDynamicEvents() =>
        Run(
            new GenericNetworkManager<DynamicEventsAnswer>().PostWithResponse(
                Address("/v3/event/retrieve"),
                Wrap(Record(_ => { })),
                response =>
                    TamselEventUtils.GetInstance().DynamicEvents = response.data?.events ?? [],
                null
            )
        );

    /// <summary>Asks again and again whether the backend is well; requests that failed wait for it.</summary>
    IEnumerator<Wait?> CheckHealth()
    {
        yield return Wait.RealSeconds(1);
        var network = new GenericNetworkManager<HealthAnswer>();
        // Without a host the loop isn't entered and no question goes out.
        while (PublisherSettings.SdkHost != "")
        {
            // Waiting for the answer first keeps two questions from overlapping; the pause is
            // counted from the answer.
            yield return Wait.For(
                Run(
                    network.PostWithResponse(
                        Address("/health_check"),
                        Wrap("{}"),
                        TakeHealth,
                        _ => isCircuitOpen = true
                    )
                )
            );
            yield return Wait.RealSeconds(healthCheckRetryPeriod);
        }
    }

    void TakeHealth(GenericResponse<HealthAnswer> response)
    {
        // Any status but 200 opens the circuit, as a failed request does in CheckHealth; the next
        // 200 closes it. PostDue reads the flag.
        isCircuitOpen = response.responseCode != 200;
        // Missing data or a period of 0 or less keeps the earlier one, so an answer of 0 can't
        // make the loop ask without a pause.
        if (!isCircuitOpen && response.data is { retry_period: > 0 } health)
            healthCheckRetryPeriod = health.retry_period;
    }

    /// <summary>
    /// Joined without a separator, so the slash has to come with the path, as in "/v3/open".
    /// </summary>
    static string Address(string path) => PublisherSettings.SdkHost + path;

    /// <summary>What every request to the backend travels in.</summary>
    string Wrap(string data, bool isOffline = false, bool isFail = false) =>
        new JsonObject
        {
            ["data"] = data,
            ["current_session_id"] = GetCurrentSession().start_time,
            ["is_offline"] = isOffline,
            ["is_fail"] = isFail,
        }.ToJsonString();
}
