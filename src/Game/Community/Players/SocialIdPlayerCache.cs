/*
 * Looks up other players by social id and keeps each profile found in a dictionary for as long as
 * this object lives. GetPlayer answers from there or starts a request whose reply fills it.
 * Readers receive the stored object itself, so a change to it shows up for later callers.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>Profiles of other players, asked for once.</summary>
sealed class SocialIdPlayerCache : GenericResponseOps
{
    readonly Dictionary<string, Player> cachedPlayers = [];

    public void GetPlayer(
        string socialId,
        Action<Player?>? onResponse,
        Action<string>? onFailed,
        Action<string>? onError,
        bool forceRefresh
    )
    {
        // They would stay what they are in a path and lead to another operation.
        if (socialId is null or "" or "." or "..")
        {
            onError?.Invoke("This is no social id.");
            return;
        }
        // A cached profile is answered before GetPlayer returns, otherwise the callback comes with
        // the reply. A forced refresh skips the lookup but leaves the old entry, which only a
        // reply with a player replaces.
        if (!forceRefresh && IsPlayerCached(socialId, out var cached))
        {
            onResponse?.Invoke(cached);
            return;
        }
        Start(
            GetPlayerWithSocialID(
                socialId,
                response =>
                {
                    // An empty answer now may be a player later.
                    if (response.data != null)
                        CachePlayer(socialId, response.data);
                    onResponse?.Invoke(response.data);
                },
                MessageTo(onFailed),
                error =>
                {
                    QuendalLog.LogError("Social", error);
                    onError?.Invoke(error);
                }
            )
        );
    }

    public bool IsPlayerCached(string socialId, out Player? cachedPlayer) =>
        cachedPlayers.TryGetValue(socialId, out cachedPlayer);

    public void CachePlayer(string socialId, Player player) => cachedPlayers[socialId] = player;

    /// <summary>
    /// The table's address contains the literal text {socialId}. The id is escaped before it goes
    /// in, so that "a/b" becomes a%2Fb and stays one path segment.
    /// </summary>
    public IEnumerator<Wait?> GetPlayerWithSocialID(
        string socialId,
        Action<GenericResponse<Player>>? onResponse,
        Action<HttpReply>? onFailedResponse,
        Action<string>? onError
    ) =>
        Post(
            Table.GetPlayerWithSocialIDEp.Replace("{socialId}", Uri.EscapeDataString(socialId)),
            new PlayerRequest(),
            0,
            onResponse,
            onFailedResponse,
            onError
        );
}
