/*
 * Turns the client's created, updated and deleted events into changes of the message store and
 * events for the view. Each handler goes through Handle, which drops other channels and logs
 * failures, and then on to TakeNew, TakeUpdate or TakeDeletion. ConvertPayloadToChatMessage builds
 * the typed messages for new and updated ones and for the history as well. News about join
 * requests makes RefreshJoinRequestsAsync compare the shown requests with the service's list.
 */
namespace Ashbrand.Game.Community;

/// <summary>What the service says on the team's channel.</summary>
public sealed partial class TeamChatManager
{
    /// <summary>
    /// NameOfSender shows these ids themselves as the name, whatever name the payload carries.
    /// </summary>
    static readonly string[] serviceSenders = ["dashboard-admin", "system-admin"];

    void HandleMessageCreated(object? _, ChannelEventArgs<MessageContentPayload> news) =>
        Handle(news, "created", TakeNew);

    void HandleMessageUpdated(object? _, ChannelEventArgs<MessageContentPayload> news) =>
        Handle(news, "updated", TakeUpdate);

    void HandleMessageDeleted(object? _, ChannelEventArgs<DeletedMessagePayload> news) =>
        Handle(news, "deleted", TakeDeletion);

    void Handle<T>(ChannelEventArgs<T> news, string what, Action<T> take)
    {
        // The client is shared: for team 7 only "team_7" passes, and news for a "player_" channel
        // is dropped.
        if (news.ChannelId != channelId)
            return;
        try
        {
            take(news.Content);
        }
        catch (Exception failure)
        {
            // A payload that can't be handled, or a view that throws in its listener, costs this
            // one message and doesn't reach the client that raised the event.
            LogError($"Error handling message {what}: {failure.Message}");
        }
    }

    void TakeNew(MessageContentPayload payload)
    {
        // A message may come a second time, or may have been loaded with the history already.
        // Without Knows it would be shown twice, and TeamService would hear twice of the same
        // change.
        if (ConvertPayloadToChatMessage(payload) is not { } message || Knows(message))
            return;
        // The request itself is never shown: the service's list says who still waits.
        if (message is JoinRequestMessage)
        {
            // Not awaited, here and below: the refresh logs its own failures.
            _ = RefreshJoinRequestsAsync();
            return;
        }
        Show(message);
        switch (message)
        {
            case JoinAcceptMessage accept:
                // A decision, whoever made it, takes a player off the waiting list, so the shown
                // request has to go.
                _ = RefreshJoinRequestsAsync();
                // The accepted player gets this message too, and isn't reported to themselves as a
                // new member.
                if (accept.TargetSocialId != socialId)
                    TeamService.TriggerMemberJoined(accept);
                break;
            case JoinRejectMessage:
                _ = RefreshJoinRequestsAsync();
                break;
            case MemberLeftMessage left:
                TeamService.TriggerMemberLeft(left);
                break;
            case MemberRoleUpdatedMessage updated:
                TeamService.TriggerMemberRoleUpdated(updated);
                break;
        }
    }

    bool Knows(ChatMessage message) => messages.Find(message.ID) != null;

    void Show(ChatMessage message)
    {
        // Stored first, so that a listener already finds the message there.
        messages.Add(message);
        OnNewMessage?.Invoke(message);
    }

    void TakeUpdate(MessageContentPayload payload)
    {
        Log($"Message updated: {payload.Id}");
        if (ConvertPayloadToChatMessage(payload) is not { } message)
            return;
        // Put in for every kind, also for those that raise no event below.
        messages.Put(message);
        if (message is JoinRequestMessage)
            _ = RefreshJoinRequestsAsync();
        else if (message is not (KickMessage or MemberLeftMessage or MemberRoleUpdatedMessage))
            OnMessageUpdate?.Invoke(message);
    }

    void TakeDeletion(DeletedMessagePayload deletion)
    {
        Log($"Message deleted: {deletion.Id}");
        // The view hears only of messages that were in the store; an unknown id does nothing.
        if (messages.Remove(deletion.Id ?? "") is { } message)
            OnMessageDelete?.Invoke(message);
    }

    // ---- from the service's records to messages ----

    /// <summary>None for what this version doesn't know.</summary>
    ChatMessage? ConvertPayloadToChatMessage(MessageContentPayload? payload)
    {
        if (payload?.SpecificPayload is not { } content)
            return null;
        // Lower case makes "TEXT" and "text" the same. A missing type matches no case and gives
        // null.
        if (Convert(payload.PayloadType?.ToLowerInvariant(), content) is not { } message)
            return null;
        message.ID = payload.Id ?? "";
        message.Channel = channelId;
        message.Sender = new TeamMember
        {
            id = payload.SenderId,
            name = NameOfSender(payload),
            profilePicture = payload.SenderProfilePicture,
        };
        message.CreatedAt = payload.CreatedAt;
        message.UpdatedAt = payload.UpdatedAt;
        // Must follow the ID, which is what it looks up. Each conversion makes a new object that
        // knows nothing of the player's own deeds: when the player has helped "m7" and an update
        // of it arrives, the new HelpMessage is marked again here.
        MarkAsDone(message);
        return message;
    }

    /// <summary>
    /// Type and content must agree: "reward" without a Reward gives null, and so does a Reward
    /// under another type. An empty text still passes, since { } rules out only null. A new kind of
    /// message needs its own case here.
    /// </summary>
    static ChatMessage? Convert(string? type, MessagePayload content) =>
        (type, content) switch
        {
            ("text", { TextMessage: { } text }) => new TextMessage { Text = text },
            ("help_request", { HelpRequest: { } help }) => new HelpMessage(help.Requested)
            {
                Received = help.Received,
                Senders = help.Senders,
            },
            ("reward", { Reward: { } reward }) => new RewardMessage
            {
                RewardId = reward.RewardId,
                MaxReceiver = reward.MaxReceiver,
                Receivers = reward.Receivers,
            },
            ("join_request", { JoinRequest: { } request }) => new JoinRequestMessage
            {
                RequestingSocialId = request.SocialId,
                RequestingPlayerName = request.PlayerName,
                RequestingProfilePicture = request.ProfilePicture,
            },
            ("join_accept", { JoinAccept: { } accept }) => new JoinAcceptMessage(accept),
            ("join_reject", { JoinReject: { } reject }) => new JoinRejectMessage(reject),
            ("kick", { Kick: { } kick }) => new KickMessage(kick),
            ("member_left", { MemberLeft: { } left }) => new MemberLeftMessage(left),
            ("member_role_updated", { MemberRoleUpdated: { } role }) =>
                new MemberRoleUpdatedMessage(role),
            _ => null,
        };

    static string? NameOfSender(MessageContentPayload payload)
    {
        if (serviceSenders.Contains(payload.SenderId))
            return payload.SenderId;
        // Null and empty names both become "Unknown".
        return string.IsNullOrEmpty(payload.SenderName) ? "Unknown" : payload.SenderName;
    }

    /// <summary>
    /// Both sets hold message ids and outlast the message objects, so the mark can be put on
    /// whenever a message arrives, is replaced or was just acted upon.
    /// </summary>
    void MarkAsDone(ChatMessage message)
    {
        if (message is HelpMessage help && helpedMessageIds.Contains(help.ID))
            help.Help();
        else if (message is RewardMessage reward && claimedMessageIds.Contains(reward.ID))
            reward.Claim();
    }
}
