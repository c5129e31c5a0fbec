/*
 * Sends the two inbox calls, reading the items and marking one as read, and defines the records
 * they carry. Both go through MakeRequestAsync, which gives the base class's Ask the log tag, the
 * timeout and the two ways a failure becomes an exception. Callers therefore await a result or
 * catch, and handle no callbacks.
 */
namespace Ashbrand.Game.Community;

sealed class MarkAsReadRequest(int id) : SocialBaseData
{
    public readonly int Id = id;
}

sealed class InboxResponse
{
    public InboxItem[]? Items;
}

public sealed class InboxItem
{
    public int Id;
    public string? OwnerSocialId;
    public string? SenderSocialId;
    public PlayerInfo? SenderPlayerInfo;

    /// <summary>Sender and receiver know what it means.</summary>
    public string? Metadata;
    public string? CreatedAt;
}

/// <summary>The requests of the inbox.</summary>
sealed class InboxApi : GenericResponseOps
{
    public static InboxApi Instance { get; } = new();

    public Task<InboxResponse?> GetInboxAsync() =>
        MakeRequestAsync<InboxResponse>(
            "Error getting inbox",
            Table.GetInboxEp,
            new SocialBaseData()
        );

    /// <summary>Any answer will do, as long as it is one.</summary>
    public Task MarkAsReadAsync(int inboxItemId) =>
        MakeRequestAsync<object>(
            "Error marking as read",
            Table.InboxReadEp,
            new MarkAsReadRequest(inboxItemId)
        );

    /// <summary>
    /// The result is null when a 200 or 201 comes without a record. A plain error text becomes the
    /// exception's message unchanged, while a refusal is parsed first for its code and message.
    /// </summary>
    static Task<T?> MakeRequestAsync<T>(string whatFailed, string url, SocialBaseData data)
        where T : class, new() =>
        Ask<T>(
            "InboxApi",
            whatFailed,
            url,
            data,
            SocialSettings.InboxTimeout,
            error => new Exception(error),
            reply =>
            {
                var error = SocialUtils.GetTournamentErrorResponse(reply);
                return new Exception($"Error {error.ErrorCode}: {error.Message}");
            }
        );
}
