namespace Ashbrand.Game.Community;

/// <summary>Nobody outside of this folder calls it.</summary>
public sealed class MarkAsReadRequest(int id) : SocialBaseData
{
    public readonly int Id = id;
}

public sealed class InboxResponse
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
public sealed class InboxApi : GenericResponseOps
{
    public static InboxApi Instance { get; } = new();

    public Task<InboxResponse?> GetInboxAsync() =>
        MakeRequestAsync<InboxResponse>(Table.GetInboxEp, new SocialBaseData());

    /// <summary>Any answer will do, as long as it is one.</summary>
    public Task MarkAsReadAsync(int inboxItemId) =>
        MakeRequestAsync<object>(Table.InboxReadEp, new MarkAsReadRequest(inboxItemId));

    Task<T?> MakeRequestAsync<T>(string url, SocialBaseData data)
        where T : class, new() =>
        Ask<T>(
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
