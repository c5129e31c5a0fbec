using System.Text.Json;
using System.Text.Json.Serialization;

namespace Ashbrand.Game.Community;

// What the chat service sends.

public sealed class IncomingMessageWrapper
{
    public string? Id;
    public string? Type;
    public string? Channel;

    /// <summary>The type says what it is.</summary>
    public JsonElement? Payload;
}

/// <summary>A message as the service keeps it.</summary>
public sealed class MessageContentPayload
{
    public string? Id;

    [JsonPropertyName("sender")]
    public string? SenderId;
    public string? SenderName;
    public string? SenderProfilePicture;

    /// <summary>Which member of the content is filled.</summary>
    public string? PayloadType;

    [JsonPropertyName("payload")]
    public MessagePayload? SpecificPayload;
    public long CreatedAt;
    public long UpdatedAt;
    public long Version;
    public long? DeletedAt;
}

public sealed class MessagePayload
{
    public string? TextMessage;
    public HelpRequestData? HelpRequest;
    public RewardData? Reward;
    public JoinRequestData? JoinRequest;
    public TeamNoticeData? JoinAccept;
    public TeamNoticeData? JoinReject;
    public TeamNoticeData? Kick;
    public MemberLeftData? MemberLeft;
    public MemberRoleUpdatedData? MemberRoleUpdated;
}

public sealed class HelpRequestData
{
    public int Requested;
    public int Received;
    public List<string> Senders = [];
}

public sealed class RewardData
{
    public string? RewardId;
    public int MaxReceiver;
    public List<string> Receivers = [];
}

public class JoinRequestData
{
    public string? SocialId;
    public string? PlayerName;
    public string? ProfilePicture;
}

/// <summary>Somebody did something to a target.</summary>
public class TeamNoticeData : JoinRequestData
{
    public string? TargetSocialId;
    public string? TargetPlayerName;
    public string? TargetProfilePicture;
}

public sealed class MemberLeftData : JoinRequestData
{
    public string? TeamId;
}

public sealed class MemberRoleUpdatedData : TeamNoticeData
{
    public string? TeamId;
    public TeamMemberRole OldRole;
    public TeamMemberRole NewRole;
}

public sealed class DeletedMessagePayload
{
    public string? Id;
}

public sealed class DeniedPayload
{
    public string? Reason;

    /// <summary>Of the frame that was refused.</summary>
    public string? SourceEventId;
}

public sealed class AckPayloadWrapper
{
    public string? PayloadType;
    public JsonElement? Payload;

    /// <summary>Of the frame that has arrived.</summary>
    public string? SourceEventId;
}

public sealed class HistoryDeliveredPayload
{
    public List<MessageContentPayload?> Messages = [];
    public bool HasMore;
}

// What the chat client tells its listeners.

public sealed record ConnectionStatusEventArgs(bool IsConnected, string Reason);

/// <summary>What the caller itself called off is no news to a player.</summary>
public sealed record ErrorEventArgs(string Title, string Message, bool IsCancelled = false);

/// <summary>What came in on a channel.</summary>
public sealed record ChannelEventArgs<T>(string ChannelId, T Content);
