/*
 * Carries reports from AddToQueue to the backend. Once the queue is open and the SDK is ready,
 * each late frame starts a Post for whatever waits; a request stays in underWay until its answer
 * and goes to failed if that is bad, from where RetryFailed takes it up again. OpenQueue brings
 * back what an earlier process has kept, while CloseQueue and OnQuit write down what remains.
 */
using System.Text.Json.Nodes;

namespace Ashbrand.Game.Shell;

/// <summary>
/// Reports on their way to the backend. They leave with the next frame; what fails comes again later,
/// and what is left when the player goes away is kept in a file.
/// </summary>
public sealed partial class QuendalCore
{
    /// <summary>
    /// One report with the history of its tries. It is stored as a whole, so a request that comes
    /// back from the file still knows its tryCount and its last status.
    /// </summary>
    public sealed class Request
    {
        public string url = "";
        public string data = "";
        public int tryCount;
        public long lastTryTS;
        public bool isOffline;
        public int statusCode;
    }

    sealed class KeptRequests
    {
        public List<Request> requests = [];
    }

    const int MostFailed = 250;
    const int BatchSize = 10;
    const float SecondsBetweenBatches = 3;
    const float PostTimeout = 30;
    const float FirstOnlineWait = .5f;
    const float LongestOnlineWait = 5;
    const string QueueFile = "QUENDAL_DATA_QUEUE_";
    const string OfflineFile = "OFFLINE_FLAG";

    /// <summary>
    /// A request moves from here to underWay and, when it fails, to failed. OnQuit keeps all three.
    /// </summary>
    readonly Queue<Request> queue = new();
    readonly List<Request> underWay = [];
    readonly List<Request> failed = [];

    /// <summary>The backend was not well when it was last asked.</summary>
    bool isCircuitOpen;
    /// <summary>
    /// AddToQueue doesn't look at it, so reports made before OpenQueue wait in memory.
    /// </summary>
    bool isQueueOpen;
    /// <summary>
    /// RetryFailed may be called each frame; this keeps it from starting a second PostBatches
    /// beside the first.
    /// </summary>
    bool isBatchRunning;
    /// <summary>
    /// Not null while the offline popup is up, so several waiting posts show it only once.
    /// </summary>
    SdkPopup? offlinePopup;

    public void AddToQueue(string path, Action<JsonObject> describe)
    {
        // Asked before Record, so that without a host the record isn't even built.
        if (PublisherSettings.SdkHost != "")
            AddToQueue(path, Record(describe));
    }

    /// <summary>Without a host there is nobody to tell.</summary>
    public void AddToQueue(string path, string data)
    {
        if (PublisherSettings.SdkHost != "")
            queue.Enqueue(new Request { url = path, data = data });
    }

    protected override void OnLateFrame()
    {
        if (isQueueOpen && SdkIsReady)
            ProcessQueue();
    }

    void ProcessQueue()
    {
        // Failed requests get their turn before new ones. Each Post runs as a routine of its own,
        // so the loop below empties the queue without waiting for answers.
        if (failed.Count > 0)
            RetryFailed();
        while (queue.TryDequeue(out var request))
            Run(Post(request));
    }

    void RetryFailed()
    {
        // Without the switch every failed request is looked at in each frame; with it, ten at a
        // time with three seconds between.
        if (!OpenResponse.internal_config.request_logic_enabled)
            PostDue(failed.Count);
        else if (!isBatchRunning)
            Run(PostBatches());
    }

    IEnumerator<Wait?> PostBatches()
    {
        isBatchRunning = true;
        // Ends when nothing failed is left; the next failure makes RetryFailed start it anew.
        while (failed.Count > 0)
        {
            QuendalLog.Log("BatchPost", $"batch count: {failed.Count}");
            PostDue(BatchSize);
            yield return Wait.RealSeconds(SecondsBetweenBatches);
        }
        isBatchRunning = false;
    }

    /// <summary>From the end, those that have waited long enough.</summary>
    void PostDue(int most)
    {
        // With batches on and the backend unwell, a request that is due leaves the list without
        // being posted and is gone for good.
        bool isDropped = OpenResponse.internal_config.request_logic_enabled && isCircuitOpen;
        // Runs backwards, so that RemoveAt doesn't shift the entries still to come. Each entry
        // looked at uses up one of most, due or not: with 25 failed and 10 allowed, indexes 24 to
        // 15 are checked.
        for (int i = failed.Count - 1; i >= 0 && most > 0; i--, most--)
        {
            var request = failed[i];
            // After the first try tryCount is 1, so the wait is over 2 seconds; after the fifth it
            // is 32, and after the sixth 1 again, because of the remainder by 6.
            if (!IsDue(request))
                continue;
            failed.RemoveAt(i);
            if (!isDropped)
                Run(Post(request));
        }
    }

    /// <summary>1, 2, 4 ... 32 seconds after the last try.</summary>
    static bool IsDue(Request request) =>
        Utils.Timestamp() - request.lastTryTS > 1000L << request.tryCount % 6;

    IEnumerator<Wait?> Post(Request request)
    {
        QuendalLog.Log("POST WITH F&F", $"{request.tryCount} -> {request.url}");
        // Entered before the wait for a connection, so that OnQuit also keeps requests that are
        // still waiting for one.
        underWay.Add(request);
        if (OpenResponse.internal_config.reachability_check_enabled && !Device.IsOnline)
            yield return Wait.For(Run(WaitUntilOnline()));
        // Tells the backend how the last try ended, from the marks that KeepFailed left. The first
        // try of a new request says false for both, and so does is_fail after a failure with
        // status 0.
        string body = Wrap(request.data, request.isOffline, request.statusCode > 0);
        // Counted and stamped before sending, so that IsDue measures from this try if it fails.
        request.tryCount++;
        request.lastTryTS = Utils.Timestamp();
        yield return Wait.For(
            Run(
                new GenericNetworkManager<BaseData>().PostWithoutResponse(
                    Address(request.url),
                    body,
                    _ => underWay.Remove(request),
                    (status, isOffline, _) => KeepFailed(request, (int)status, isOffline),
                    PostTimeout
                )
            )
        );
    }

    void KeepFailed(Request request, int status, bool isOffline)
    {
        underWay.Remove(request);
        QuendalLog.LogError("POST WITH F&F", $"Status Code: {status} offline={isOffline}");
        request.statusCode = status;
        request.isOffline = isOffline;
        // At 250 entries the newest failure is logged and dropped; those already waiting stay.
        if (failed.Count < MostFailed)
            failed.Add(request);
        else
            QuendalLog.LogError("POST WITH F&F", $"Failed Queue size -> {failed.Count}");
    }

    // ---- offline ----

    /// <summary>Says so once, then looks again after longer and longer waits.</summary>
    IEnumerator<Wait?> WaitUntilOnline()
    {
        // The waits are 0.5, 1, 2, 4 and then 5 seconds each. When the machine is online from the
        // start, the loop isn't entered and no popup appears.
        for (float wait = FirstOnlineWait; !Device.IsOnline; wait = NextWait(wait))
        {
            ShowOffline();
            yield return Wait.RealSeconds(wait);
        }
        // Several posts may wait here at once; the first to get out removes the popup, and the
        // others find null.
        offlinePopup?.Entity.Remove();
        offlinePopup = null;

        static float NextWait(float wait) => Math.Min(wait * 2, LongestOnlineWait);
    }

    void ShowOffline()
    {
        if (offlinePopup != null)
            return;
        string session = $"{GetCurrentSession().start_time}";
        QuendalLog.LogError("NETWORK", "No internet connection detected");
        QuendalLog.LogCustomKey("last_offline_session", session);
        // There is no connection to report this over now, so the session is left for
        // SendPreviousOfflineSession, which StartUp calls.
        Utils.SaveToFile(OfflineFile, session);
        offlinePopup = SdkPopup.Show(SdkPopup.OfflinePath, new ComplianceRecord(), null);
    }

    static void SendPreviousOfflineSession()
    {
        if (!Utils.IsFileExists(OfflineFile))
            return;
        string session = Utils.ReadFromFile(OfflineFile) ?? "";
        if (session == "")
            return;
        Quendal.Event("previous_offline_session", -1, Params.New().Set("sessionId", session), "");
        // The file is emptied, not removed, and empty text counts as nothing to report; so a
        // session is told once.
        Utils.SaveToFile(OfflineFile, "");
    }

    // ---- what outlives the process ----

    void OpenQueue()
    {
        isQueueOpen = true;
        var kept = ReadKept();
        if (kept.Count == 0)
            return;
        // Emptied before the requests join the queue: Keep adds to what the file holds, so
        // requests left there would be stored twice. They line up behind reports made since the
        // start.
        Utils.SaveToFile(QueueFile, "");
        foreach (var request in kept)
            queue.Enqueue(request);
    }

    void CloseQueue()
    {
        isQueueOpen = false;
        // From a process that ends nothing leaves any more.
        if (!Loop.IsQuitting)
            ProcessQueue();
        // Requests under way aren't kept here, since their answers may still come; OnQuit takes
        // care of them.
        Keep([.. failed, .. queue]);
        // OnQuit keeps the same lists and would otherwise write these requests a second time.
        failed.Clear();
        queue.Clear();
    }

    /// <summary>
    /// Also what failed or set out after the window was left. Nobody would hear the answers: rather tell twice
    /// than never.
    /// </summary>
    protected override void OnQuit() => Keep([.. failed, .. queue, .. underWay]);

    static void Keep(List<Request> requests)
    {
        // New requests go behind those already in the file, because CloseQueue and OnQuit may both
        // write. An empty list leaves the file as it is.
        if (requests.Count > 0)
            Utils.SaveToFile(
                QueueFile,
                FieldJson.Write(new KeptRequests { requests = [.. ReadKept(), .. requests] })
            );
    }

    static List<Request> ReadKept()
    {
        string text = Utils.IsFileExists(QueueFile) ? Utils.ReadFromFile(QueueFile) ?? "" : "";
        try
        {
            // A missing file, empty text and unreadable text all give an empty list, so start-up
            // goes on without kept requests.
            return text == "" ? [] : FieldJson.Read<KeptRequests>(text).requests;
        }
        catch (FormatException)
        {
            QuendalLog.LogError("POST WITH F&F", "The kept requests can't be read.");
            return [];
        }
    }
}
