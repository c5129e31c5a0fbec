using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>
/// What all requests to the social services share: where they go, how bodies are written, and what an answer
/// means to callbacks.
/// </summary>
public class GenericResponseOps
{
    protected static EndpointTable Table => Endpoints.Current;

    /// <summary>A routine for `Start`. Exactly one of the callbacks comes.</summary>
    protected static IEnumerator<Wait?> Post<T>(
        string url,
        BaseData data,
        int timeout,
        Action<GenericResponse<T>>? onResponse,
        Action<HttpReply>? onFailedResponse,
        Action<string>? onError
    )
        where T : class, new() =>
        new GenericNetworkManager<T>().PostWithResponseSocial(
            url,
            WireJson.Write(data),
            onResponse,
            onError,
            timeout,
            onFailedResponse: onFailedResponse
        );

    /// <summary>
    /// The same to be awaited: the record of a 200 or 201, which may be empty, or the failure that the caller
    /// makes of a text or of a refusal. What can't even begin is logged here.
    /// </summary>
    protected static async Task<T?> Ask<T>(
        string tag,
        string whatFailed,
        string url,
        SocialBaseData data,
        int timeout,
        Func<string, Exception> failure,
        Func<HttpReply, Exception> refusal
    )
        where T : class, new()
    {
        var answer = new TaskCompletionSource<T?>();
        try
        {
            Start(
                Post<T>(
                    url,
                    data,
                    timeout,
                    response =>
                    {
                        if (response.responseCode is 200 or 201)
                            answer.TrySetResult(response.data);
                        else
                            answer.TrySetException(failure(response.errorMessage));
                    },
                    reply => answer.TrySetException(refusal(reply)),
                    error => answer.TrySetException(failure(error))
                )
            );
        }
        catch (Exception cause)
        {
            QuendalLog.LogError(tag, $"{whatFailed}: {cause.Message}");
            throw;
        }
        return await answer.Task;
    }

    /// <summary>Asks the bare host whether it is well. Nothing is signed.</summary>
    protected static HttpReply GetHealth(int seconds) =>
        Http.Send(
            new HttpCall
            {
                Method = "GET",
                Address = Table.HealthCheckEp,
                Seconds = seconds,
            }
        );

    protected static string ErrorOf(HttpReply reply) =>
        reply.Outcome == HttpOutcome.HttpError ? $"HTTP status {reply.Status}" : reply.Error;

    /// <summary>Requests live as long as the SDK, not as long as a scene.</summary>
    internal static void Start(IEnumerator<Wait?> request) =>
        (
            QuendalCore.Instance
            ?? throw new InvalidOperationException("The publisher's SDK has to run first.")
        ).Run(request);

    public static void HandleResponse<T>(
        GenericResponse<T>? response,
        Action<T?>? onResponse,
        Action<string>? onError
    )
        where T : class, new()
    {
        if (response == null)
            onError?.Invoke("Response is null");
        else if (response.responseCode == 200)
            onResponse?.Invoke(response.data);
        else if (response.responseCode == 201)
            onResponse?.Invoke(null);
        else
            onError?.Invoke(response.errorMessage);
    }

    public static void HandleErrorResponse(HttpReply request, Action<long, string>? error)
    {
        var response = SocialUtils.GetTournamentErrorResponse(request);
        error?.Invoke(response.ErrorCode, response.Message ?? "");
    }

    /// <summary>For callers that hear only what the service says, not its code.</summary>
    protected static Action<HttpReply> MessageTo(Action<string>? onFailed) =>
        request => HandleErrorResponse(request, (_, message) => onFailed?.Invoke(message));
}
