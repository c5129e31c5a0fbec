/*
 * Serves a stored value while it is young enough and otherwise fetches a new one through the given
 * action. GetData queues the callback and starts a fetch if none is running, and Take stores the
 * result and answers the queue. No lock guards the shared fields.
 */
namespace Ashbrand.Game.Community;

/// <summary>
/// One fetched value that is served for a while. However many ask meanwhile, one fetch runs at a time.
/// </summary>
sealed class GenericCachingSystem<T>(
    Action<Action<T>, Action<string>>? dataRequestAction,
    int cachingIntervalSeconds
)
    where T : class
{
    T? cachedData;
    DateTime lastCachingDateTime;
    bool requestInProgress;

    /// <summary>They outlive a failed fetch: the next one answers them.</summary>
    readonly List<Action<T>> waitingResponses = [];

    /// <summary>
    /// The initial value counts as fetched now, so it is served for a full interval before the
    /// first fetch.
    /// </summary>
    public GenericCachingSystem(
        Action<Action<T>, Action<string>>? dataRequestAction,
        int cachingIntervalSeconds,
        T initValues
    )
        : this(dataRequestAction, cachingIntervalSeconds)
    {
        cachedData = initValues;
        lastCachingDateTime = Clock.Local;
    }

    public void GetData(Action<T>? response, Action<string>? onError)
    {
        // The limit is inclusive: with 60 seconds, an age of 60.0 is still served and 60.1
        // fetches.
        double age = (Clock.Local - lastCachingDateTime).TotalSeconds;
        if (cachedData != null && age <= cachingIntervalSeconds)
        {
            response?.Invoke(cachedData);
            return;
        }
        if (response != null)
            waitingResponses.Add(response);
        if (requestInProgress)
            return;
        requestInProgress = true;
        dataRequestAction?.Invoke(
            Take,
            error =>
            {
                // Clearing the flag lets the next GetData try again. Only the caller that started
                // this fetch hears the error.
                requestInProgress = false;
                onError?.Invoke(error);
            }
        );
    }

    void Take(T data)
    {
        lastCachingDateTime = Clock.Local;
        cachedData = data;
        requestInProgress = false;
        // The queue is copied and emptied before the calls, because a callback may use GetData or
        // ClearCache and change the list during the loop.
        Action<T>[] waiting = [.. waitingResponses];
        waitingResponses.Clear();
        foreach (var response in waiting)
            Loop.Guard(() => response(data), "Reader of a cached value");
    }

    public void ClearCache()
    {
        cachedData = null;
        lastCachingDateTime = default;
        requestInProgress = false;
        waitingResponses.Clear();
    }
}
