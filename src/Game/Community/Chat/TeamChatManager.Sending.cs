/*
 * Checks what the player enters and sends it to the team's channel as a typed request, waiting for
 * the acknowledgement. Each public method asks IsGiven first and then Send, which turns failures
 * into OnChatError and a false result. Only SendHelpAsync and ClaimRewardAsync use that result:
 * they note the message id in a set and mark the shown message. MarkAsDone reads the same sets
 * whenever a message is converted, so the mark survives updates and reloads.
 */
using System.Runtime.CompilerServices;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>
/// What the player does in the chat. Failures come as `OnChatError`; only a cancellation reaches the caller.
/// What was sent shows when the service sends it to everybody.
/// </summary>
public sealed partial class TeamChatManager
{
    public async Task SendTextMessageAsync(string text, CancellationToken cancellation = default)
    {
        // Text of blanks alone is refused, but blanks around real text are sent as they are. The
        // result of Send is dropped because it has told of a failure already.
        if (IsGiven(!string.IsNullOrWhiteSpace(text), "Message cannot be empty"))
            await Send(
                "new_message",
                new { body = text },
                "Failed to receive acknowledgment from server",
                "Failed to send message",
                cancellation
            );
    }

    /// <summary>Asks for so many helps.</summary>
    public async Task RequestHelpAsync(int requested, CancellationToken cancellation = default)
    {
        // The smallest request is 1; zero and less give an "Input Error" and nothing is sent. The
        // payload field takes its name from the parameter `requested`, so renaming that changes
        // the message.
        if (IsGiven(requested > 0, "Help request amount must be positive"))
            await Send(
                "request_help",
                new { requested },
                "Failed to receive acknowledgment for help request",
                "Failed to send help request",
                cancellation
            );
    }

    /// <summary>Gives a reward to the first members who claim it.</summary>
    public async Task GrantRewardAsync(
        int maxReceiver,
        string? rewardId,
        CancellationToken cancellation = default
    )
    {
        // Only the number is checked. A null rewardId goes into the payload as it is.
        if (IsGiven(maxReceiver > 0, "Reward max receiver amount must be positive"))
            await Send(
                "grant_reward",
                new { max_receiver = maxReceiver, reward_id = rewardId },
                "Failed to receive acknowledgment for send reward",
                "Failed to grant reward request",
                cancellation
            );
    }

    public async Task SendHelpAsync(
        string targetMessageId,
        CancellationToken cancellation = default
    )
    {
        // The && keeps a missing id from being sent at all.
        bool isSent =
            IsGiven(!string.IsNullOrEmpty(targetMessageId), "Target message ID is required")
            && await Send(
                "send_help",
                new { target_message_id = targetMessageId },
                "Failed to receive acknowledgment for help",
                "Failed to send help",
                cancellation
            );
        // Without an acknowledgement nothing is noted, so the message stays unmarked and the
        // player can try again.
        if (!isSent)
            return;
        // Noted before the mark, because MarkAsDone looks into this set. When the message isn't in
        // the store yet, the noted id marks it as soon as it arrives.
        helpedMessageIds.Add(targetMessageId);
        if (messages.Find(targetMessageId) is HelpMessage help)
            ShowAsDone(help);
    }

    public async Task ClaimRewardAsync(
        string targetMessageId,
        CancellationToken cancellation = default
    )
    {
        bool isSent =
            IsGiven(!string.IsNullOrEmpty(targetMessageId), "Target message ID is required")
            && await Send(
                "claim_reward",
                new { target_message_id = targetMessageId },
                "Failed to receive acknowledgment for help",
                "Failed to claim reward",
                cancellation
            );
        if (!isSent)
            return;
        // The same order as for help: first the id, then the mark. An id that belongs to another
        // kind of message is noted but changes nothing on the screen.
        claimedMessageIds.Add(targetMessageId);
        if (messages.Find(targetMessageId) is RewardMessage reward)
            ShowAsDone(reward);
    }

    void ShowAsDone(ChatMessage message)
    {
        MarkAsDone(message);
        // Listeners get the stored object itself, changed in place, while TakeUpdate hands them a
        // new one.
        OnMessageUpdate?.Invoke(message);
    }

    bool IsGiven(bool isGood, string otherwise)
    {
        if (!isGood)
            OnChatError?.Invoke("Input Error", otherwise);
        // Handed back so that the check can stand in a condition right before the send.
        return isGood;
    }

    /// <summary>True when the service has acknowledged it.</summary>
    async Task<bool> Send(
        string type,
        object payload,
        string noAcknowledgement,
        string whatFailed,
        CancellationToken cancellation,
        [CallerMemberName] string operation = ""
    )
    {
        // Nothing is queued: what is sent while the line is down or the channel isn't joined is
        // refused, and the player has to send it again.
        if (!IsUsable)
        {
            OnChatError?.Invoke("Connection Error", "Not connected to chat");
            return false;
        }
        try
        {
            // A null result means that no acknowledgement came. It is reported below, and the
            // caller gets false.
            if (await client.SendMessageAsync(channelId, type, payload, true, cancellation) != null)
                return true;
            OnChatError?.Invoke("Send Error", noAcknowledgement);
        }
        catch (OperationCanceledException failure)
        {
            // CallerMemberName fills in `operation`, for example "SendHelpAsync", so callers must
            // not pass it.
            QuendalLog.Log(Tag, $"{operation} canceled: {failure.Message}");
            // This catch has to stand before the general one, which would turn a cancellation into
            // an error for the player.
            throw;
        }
        catch (Exception failure)
        {
            OnChatError?.Invoke("Send Error", $"{whatFailed}. Reason: {failure.Message}");
        }
        return false;
    }
}
