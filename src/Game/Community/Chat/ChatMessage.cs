namespace Ashbrand.Game.Community;

public enum ChatMessageType
{
    TEXT,
    HELP,
    REWARD,
    JOIN_REQUEST,
    JOIN_ACCEPT,
    TEAM_UPDATES,
    JOIN_REJECT,
    KICK,
    MEMBER_LEFT,
    MEMBER_ROLE_UPDATED,
}

/// <summary>
/// An entry of a team's chat. Names and texts come from other players: show them as plain text.
/// </summary>
public abstract class ChatMessage(ChatMessageType type)
{
    public string ID { get; internal set; } = "";
    public string? Channel { get; internal set; }
    public TeamMember? Sender { get; internal set; }
    public ChatMessageType Type { get; } = type;

    /// <summary>The service's time stamps; those of join requests count in ticks.</summary>
    public long CreatedAt { get; internal set; }
    public long UpdatedAt { get; internal set; }
}

public sealed class TextMessage() : ChatMessage(ChatMessageType.TEXT)
{
    public required string Text { get; init; }
}

/// <summary>Somebody asks the others for help, so many times.</summary>
public sealed class HelpMessage(int requestedAmount) : ChatMessage(ChatMessageType.HELP)
{
    public int Max { get; } = requestedAmount;
    public int Received { get; init; }

    /// <summary>The social ids of those who helped.</summary>
    public List<string> Senders { get; init; } = [];
    public bool IsHelpedByMe { get; private set; }

    public void Help() => IsHelpedByMe = true;
}

/// <summary>Somebody gives something away to the first who take it.</summary>
public sealed class RewardMessage() : ChatMessage(ChatMessageType.REWARD)
{
    public string? RewardId { get; init; }
    public int MaxReceiver { get; init; }

    /// <summary>The social ids of those who took it.</summary>
    public List<string> Receivers { get; init; } = [];
    public bool IsClaimedByMe { get; private set; }

    public void Claim() => IsClaimedByMe = true;
}

/// <summary>A player waits for the leaders' decision. Only they see it, below everything else.</summary>
public sealed class JoinRequestMessage() : ChatMessage(ChatMessageType.JOIN_REQUEST)
{
    public string? RequestingSocialId { get; init; }
    public string? RequestingPlayerName { get; init; }
    public string? RequestingProfilePicture { get; init; }
}

/// <summary>A member did something to a player.</summary>
public abstract class TeamNoticeMessage(ChatMessageType type, TeamNoticeData data)
    : ChatMessage(type)
{
    public string? SocialId { get; } = data.SocialId;
    public string? PlayerName { get; } = data.PlayerName;
    public string? ProfilePicture { get; } = data.ProfilePicture;
    public string? TargetSocialId { get; } = data.TargetSocialId;
    public string? TargetPlayerName { get; } = data.TargetPlayerName;
    public string? TargetProfilePicture { get; } = data.TargetProfilePicture;
}

public sealed class JoinAcceptMessage(TeamNoticeData data)
    : TeamNoticeMessage(ChatMessageType.JOIN_ACCEPT, data)
{
    /// <summary>The team is open: nobody had to decide.</summary>
    public bool AutoAccepted => string.IsNullOrEmpty(SocialId);
}

public sealed class JoinRejectMessage(TeamNoticeData data)
    : TeamNoticeMessage(ChatMessageType.JOIN_REJECT, data);

public sealed class KickMessage(TeamNoticeData data)
    : TeamNoticeMessage(ChatMessageType.KICK, data);

public sealed class MemberRoleUpdatedMessage(MemberRoleUpdatedData data)
    : TeamNoticeMessage(ChatMessageType.MEMBER_ROLE_UPDATED, data)
{
    public string? TeamId { get; } = data.TeamId;
    public TeamMemberRole OldRole { get; } = data.OldRole;
    public TeamMemberRole NewRole { get; } = data.NewRole;
}

public sealed class MemberLeftMessage(MemberLeftData data)
    : ChatMessage(ChatMessageType.MEMBER_LEFT)
{
    public string? SocialId { get; } = data.SocialId;
    public string? PlayerName { get; } = data.PlayerName;
    public string? ProfilePicture { get; } = data.ProfilePicture;
    public string? TeamId { get; } = data.TeamId;
}
