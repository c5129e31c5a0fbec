/*
 * Builds the requests that load and save the own profile. Both methods only return a routine made
 * by Post, which the caller hands to Start, and the outcome arrives through the callbacks.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

public sealed class PlayerRequest : SocialBaseData;

/// <summary>What a player may change of the own profile.</summary>
public sealed class PlayerUpdateRequest(Player player) : SocialBaseData
{
    /// <summary>
    /// These fields copy the profile at construction. Country, social id, server id, team and stats
    /// are left out, so changing them locally sends nothing.
    /// </summary>
    public string? playerName = player.playerName;
    public string? profilePicture = player.profilePicture;
    public string? content = player.content;
    public int status = player.status;
    public int badge = player.badge;
    public long level = player.level;
}

/// <summary>The requests about the player of this install.</summary>
public class SocialOps : GenericResponseOps
{
    public IEnumerator<Wait?> GetPlayer(
        Action<GenericResponse<Player>>? onResponse,
        Action<HttpReply>? onFailedResponse,
        Action<string>? onError
    ) =>
        Post(
            Table.PlayerEp,
            new PlayerRequest(),
            SocialSettings.PlayerTimeout,
            onResponse,
            onFailedResponse,
            onError
        );

    /// <summary>
    /// The body is written during this call, not when the routine runs, so later changes to the
    /// player are not part of the request.
    /// </summary>
    public IEnumerator<Wait?> UpdatePlayer(
        Player player,
        Action<GenericResponse<Player>>? onResponseSuccess,
        Action<HttpReply>? onFailedResponse,
        Action<string>? onError
    ) =>
        Post(
            Table.PlayerUp,
            new PlayerUpdateRequest(player),
            0,
            onResponseSuccess,
            onFailedResponse,
            onError
        );
}
