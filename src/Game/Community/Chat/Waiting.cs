namespace Ashbrand.Game.Community;

static class Waiting
{
    /// <summary>
    /// The answer if it comes in so much game time, else a `TimeoutException`; the token ends only this wait.
    /// </summary>
    public static async Task<T> Within<T>(
        this Task<T> answer,
        float seconds,
        string late,
        CancellationToken token
    )
    {
        using var over = CancellationTokenSource.CreateLinkedTokenSource(token);
        var limit = Clock.Delay(seconds, over.Token);
        if (await Task.WhenAny(answer, limit) == answer)
        {
            over.Cancel();
            return await answer;
        }
        await limit;
        throw new TimeoutException(late);
    }
}
